import { ActorType } from '#core/Actor/ActorType';
import { UIMrg } from '#core/Manager/UIMrg';
import { CardBattleInfo } from '#game/Info/CardBattleInfo';
import { BattleScene } from '#game/Scene/BattleScene';
import { Beginner } from '../battle/Beginner';
import { hurry } from './hurry';
import { pointer } from './pointer';

/** Milliseconds between two checks of a battle. */
const LOOK = 250;

/** Whether a battle can be played: pictures and partners take their own time, which nobody can speed up. */
export function isBattleOpen(): boolean {
  return UIMrg.isShowPanel('BattlePanel') && !!UIMrg.getPanel('BattlePanel')!.battle?.selfOpr;
}

/** Plays a battle until the result with the visitor's pointer, and returns the levels of the heroes on the board. */
export async function playBattle(): Promise<number[]> {
  await hurry(wait => new Beginner(wait, pointer).play());
  return levelsOfTowers();
}

/** Plays a battle until a wave begins, which then continues at normal speed. */
export function playToWave(wave: number): Promise<void> {
  const hasBegun = () => {
    const { isBattle, round } = UIMrg.getPanel('BattlePanel')!;
    return isBattle && round?.round === wave;
  };
  return hurry(wait => new Beginner(wait, pointer).play(hasBegun));
}

/** Waits until the wave is over, and returns the highest number of monsters that were alive at the same time. */
export async function watchWave(): Promise<number> {
  let most = 0;
  while (UIMrg.getPanel('BattlePanel')!.isBattle) {
    const monsters = BattleScene.ins!.actors.filter(unit => unit.type === ActorType.Monster && !unit.isDie);
    most = Math.max(most, monsters.length);
    await new Promise(done => setTimeout(done, LOOK));
  }
  return most;
}

function levelsOfTowers(): number[] {
  const cells = UIMrg.getPanel('BattlePanel')!.selfGrid.flat();
  const items = new Set(cells.map(({ data }) => data));
  return [...items].flatMap(item => (item instanceof CardBattleInfo ? item.battleLevel : []));
}
