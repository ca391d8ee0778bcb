import { UIMrg } from '#core/Manager/UIMrg';
import { device } from '#engine/Device/Device';
import { engine } from '#engine/Engine';
import { seededRandom } from '#engine/Math/seededRandom';
import type { Vec2 } from '#engine/Math/Vec2';
import { CardBattleInfo } from '#game/Info/CardBattleInfo';
import { Beginner, type Finger } from '../../battle/kit/Beginner';
import { hear } from '../hear';
import { toPage } from './toPage';

/** What the visitor does for the page. */
declare global {
  interface Window {
    /** Presses at the first place, goes to the others and lets go. */
    drawPointer(way: Vec2[]): Promise<void>;
    /** Lets seconds go by for the server, too, whose time is then that of the page. Gives the new time. */
    passTime(seconds: number): Promise<number>;
  }
}

const FRAME = 1 / 60;

const pointer: Finger = {
  tap: at => window.drawPointer([toPage(at)]),
  drag: (from, to) => window.drawPointer([from, to].map(toPage)),
};

/**
 * Plays a battle to its result with the visitor's pointer, and gives the levels of the heroes that then stand. Its
 * seconds do not wait for the display, which shows what it can: so it is short, and the same on every machine.
 */
export async function playBattle(): Promise<number[]> {
  const { now, random } = device.nature;
  let time = await window.passTime(0);
  engine.stepFrame = () => {};
  device.nature.now = () => time;
  device.nature.random = seededRandom(1);
  const wait = async (seconds: number) => {
    const end = await window.passTime(seconds);
    for (let frames = Math.round(seconds / FRAME); frames > 0; frames--) {
      time = end - (frames - 1) * FRAME * 1000;
      engine.step(FRAME);
    }
    await hear();
  };
  await new Beginner(wait, pointer).play();
  Reflect.deleteProperty(engine, 'stepFrame');
  const lead = time - now();
  Object.assign(device.nature, { now: () => now() + lead, random });
  return levelsOfTowers();
}

function levelsOfTowers(): number[] {
  const cells = UIMrg.getPanel('BattlePanel')!.selfGrid.flat();
  const items = new Set(cells.map(({ data }) => data));
  return [...items].flatMap(item => (item instanceof CardBattleInfo ? item.battleLevel : []));
}
