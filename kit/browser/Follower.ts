import { UIMrg } from '#core/Manager/UIMrg';
import { UILayer } from '#core/UI/UILayer';
import { engine } from '#engine/Engine';
import type { Vec2 } from '#engine/Math/Vec2';
import type { Node } from '#engine/Scene/Node';
import { centreOf } from '../visit/tap';

/** Touches the screen at world coordinates. */
export interface Pointer {
  press(at: Vec2): unknown;
  move(at: Vec2): unknown;
  lift(at: Vec2): unknown;
}

const FINGER: Pointer = {
  press: at => engine.touch.start(1, at),
  move: at => engine.touch.move(1, at),
  lift: at => engine.touch.end(1, at),
};

/** Seconds until the screen is still, and until a player has looked at it. */
const REST = 0.4;

const POPUPS = [
  UILayer.PopLayer,
  UILayer.TopLayer,
  UILayer.TopLayer1,
  UILayer.TopLayer2,
  UILayer.BuyVitLayer,
];

/** The buttons that close or answer popups, the plainest first. */
const ANSWERS = [
  'root/layout/ItemNode',
  'root/bottom/btnReceive',
  'root/bottom/btnExit',
  'root/txtClose',
  'root/btnClose',
  'bottom/btnExit',
  'txtTips',
];

/** A new player who only does what the tutorial's hand shows. */
export class Follower {
  constructor(
    private readonly wait: (seconds: number) => Promise<void>,
    private readonly pointer: Pointer = FINGER,
  ) {}

  /** Follows the tutorial until a condition holds. `meanwhile` is called before each touch. */
  async follow(isDone: () => boolean, mostSeconds = 120, meanwhile?: () => unknown): Promise<void> {
    for (let time = 0; time < mostSeconds; time += REST) {
      await this.wait(REST);
      await meanwhile?.();
      if (isDone()) return;
      await this.obey();
    }
    throw new Error('the tutorial does not come so far');
  }

  /** Makes one touch, if there is a reason for one: a popup, the tutorial, or else the next battle. */
  async obey(): Promise<void> {
    const popup = UIMrg.panelsOn(POPUPS).at(-1);
    if (popup && !this.advice('')) await this.press(popup.view, ANSWERS);
    else if (!UIMrg.isShowPanel('GuidePanel')) await this.goOn();
    else if (this.advice('line')) await this.drag(this.advice('line')!);
    else if (this.advice('hand')) await this.tap(this.advice('hand')!.toWorld());
    else if (this.advice('tips/arrows')) await this.tap(this.advice('tips')!.toWorld());
  }

  private async goOn(): Promise<void> {
    if (UIMrg.isShowPanel('ChapterPanel')) {
      await this.press(UIMrg.getPanel('ChapterPanel')!.view, ['bottom/btnBattle']);
    }
  }

  /** A part of the tutorial's panel, while it is visible. */
  private advice(path: string): Node | null {
    const view = UIMrg.getPanel('GuidePanel')?.view;
    const part = path ? view?.find(path) : view;
    return part?.live ? part : null;
  }

  private async press(view: Node, paths: readonly string[]): Promise<void> {
    const node = paths.map(path => view.find(path)).find(node => node?.live);
    if (node) await this.tap(centreOf(node));
  }

  async tap(at: Vec2): Promise<void> {
    await this.pointer.press(at);
    await this.pointer.lift(at);
  }

  /** Drags along the dashed line, whose end can move as soon as something is lifted. */
  private async drag(line: Node): Promise<void> {
    const from = line.toWorld();
    await this.pointer.press(from);
    await this.pointer.move({ x: from.x, y: from.y + 40 });
    await this.wait(REST);
    const goal = line.toWorld(UIMrg.getPanel('GuidePanel')!['curve']['end']);
    await this.pointer.move(goal);
    await this.pointer.lift(goal);
  }
}
