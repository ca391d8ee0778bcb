import { type PanelName, UIMrg } from '#core/Manager/UIMrg';
import { SceneMrg } from '#game/Manager/SceneMrg';
import { Beginner } from '#kit/battle/Beginner';
import { hear } from '#kit/hear';
import { hurry } from '#kit/page/hurry';
import { GROWTH, samples } from '#kit/samples';
import { giveOrder } from '#kit/visit/giveOrder';

/*
 * Leads the running game from screen to screen, for benches alone. It draws nothing: without a graphics card that would
 * take the processor's time.
 */

declare global {
  interface Window {
    guide: typeof guide;
  }
}

const HOME: PanelName[] = ['MainPanel', 'ChapterPanel'];
/** They take the player away from home, or wait for a part of a battle. */
const ELSEWHERE = ['LoadingPanel', 'HealthPanel', 'LoginPanel', 'BattlePanel', 'GuidePanel', ...HOME];
/** Frames in which comes what a panel asks for when it is shown. */
const SETTLING = 2;
/** Milliseconds. */
const PATIENCE = 5000;

let onDraw = () => {};
WebGL2RenderingContext.prototype.drawElements = () => onDraw();

const guide = {
  panels: Object.keys(samples).filter(
    name => !name.includes(':') && !ELSEWHERE.includes(name),
  ) as PanelName[],

  /** Lets the player own a little of everything that panels show. */
  async grow(): Promise<void> {
    for (const cmd of GROWTH) await giveOrder(cmd, hear);
    await goHome();
  },

  /**
   * Opens a panel above the home screen, and closes it, so many times. Marks in the browser's trace tell when it was
   * opened and seen.
   */
  async visit(panel: PanelName, times: number): Promise<void> {
    const { orders = [], data } = samples[panel];
    for (const cmd of orders) await giveOrder(cmd, hear);
    // What they have brought, as a reward that is shown.
    await goHome();
    for (let time = 0; time < times; time++) {
      const shown = data?.() ?? null;
      performance.mark(`open ${panel}`);
      UIMrg.show(panel, shown);
      await drawn(panel);
      performance.mark(`seen ${panel}`);
      await frames(SETTLING);
      await goHome();
    }
    performance.clearMarks();
  },

  /** Fights a battle from its entry to its result. */
  async fight(chapter: number): Promise<void> {
    SceneMrg.ins.enterScene(chapter);
    await drawn('BattlePanel');
    await hurry(wait => new Beginner(wait).play());
    UIMrg.close('BattleResultPanel');
    await goHome();
  },
};

window.guide = guide;

/** Waits until a panel has been drawn. */
function drawn(panel: PanelName): Promise<void> {
  return new Promise((resolve, reject) => {
    const timer = setTimeout(() => reject(new Error(`${panel} does not come`)), PATIENCE);
    onDraw = () => {
      if (!UIMrg.isShowPanel(panel)) return;
      onDraw = () => {};
      clearTimeout(timer);
      resolve();
    };
  });
}

async function frames(count: number): Promise<void> {
  for (let frame = 0; frame < count; frame++) await new Promise(requestAnimationFrame);
}

async function goHome(): Promise<void> {
  // Some panels lead to others when they close.
  for (let times = 0; times < 2; times++) UIMrg.closeAll(HOME);
  await frames(1);
  for (const panel of HOME) if (!UIMrg.isShowPanel(panel)) UIMrg.show(panel);
}
