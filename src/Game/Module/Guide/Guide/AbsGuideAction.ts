import { AbsObject } from '#core/Base/AbsObject';
import { type PanelName, type Panels, UIMrg } from '#core/Manager/UIMrg';
import { LogEventHelper } from '#core/Net/LogEventHelper';
import type { UIComponent } from '#core/UI/UIComponent';
import type { Vec2 } from '#engine/Math/Vec2';
import type { Node } from '#engine/Scene/Node';
import { GuideCfg } from '../../../Config/GuideCfg';
import type { GuideData } from '../../../Config/Item/GuideData';
import { GuideActionEvent } from './GuideActionEvent';

/** What a step does on every frame while it is current, with the frame's seconds. */
export type GuideStep = (dt: number) => void;

/** A control; null where the step speaks of none; the guide itself while the control is still awaited. */
export type GuideTarget = Node | AbsGuideAction | null;

/** What the overlay shows for a step, beside what the step's row says. */
interface Staging {
  /** Where the text stands when it does not stand beside the target, from the middle of the window. */
  location: Vec2;
  /** The hole is larger than the target by these. */
  augmentWidth: number;
  augmentHeight: number;
  /** Where a drag leads: a widget, and a point in its node. */
  to: UIComponent | null;
  toOffset: Vec2;
  /** The corners of what is lit in place of a target, in the world. */
  draws: readonly Vec2[] | null;
  /** Hides the guide for now, and lets all touches through. */
  hide: boolean;
}

const plain = (): Staging => ({
  location: { x: 0, y: 0 },
  augmentWidth: 10,
  augmentHeight: 10,
  to: null,
  toOffset: { x: 0, y: 0 },
  draws: null,
  hide: false,
});

/**
 * The script of a guide: steps in their order, each with a row in the guide table. A step looks for its screen, points
 * at a control (`target`) and says how that is shown (`staging`). It ends by a touch, as its row says, or by itself.
 */
export abstract class AbsGuideAction extends AbsObject {
  protected abstract readonly steps: readonly GuideStep[];

  /** Each step begins with a plain one. */
  staging = plain();
  private rows: readonly GuideData[] = [];
  private index = -1;
  private _target: GuideTarget = null;

  start(id: number): void {
    this.rows = GuideCfg.ins.getGuide(id)!;
    this.index = -1;
    this.next();
  }

  /** The current step's row. */
  get guide(): GuideData | null {
    return this.rows[this.index] ?? null;
  }

  get target(): GuideTarget {
    return this._target;
  }

  setTarget(target: GuideTarget): void {
    if (target === this._target) return;
    this._target = target;
    this.emit(GuideActionEvent.TargetChanged, target);
  }

  update(dt: number): void {
    if (this.isValid) this.steps[this.index]?.call(this, dt);
  }

  next(): void {
    const { guide } = this;
    if (guide) LogEventHelper.guide(`${guide.id}-${guide.step}`);
    if (this.index + 1 === this.steps.length) {
      this.finish();
      return;
    }
    this.index++;
    this.staging = plain();
    this.setTarget(null);
    this.setTarget(this);
    this.emit(GuideActionEvent.StepChanged, this.guide!);
  }

  /** Called when a control has not appeared for some time, so that the player must have left the path. */
  onLost(): void {
    this.start(this.rows[0].id);
  }

  protected finish(): void {
    this.emit(GuideActionEvent.Complete, this.rows[0].id);
    this.destroy();
  }

  // Helpers for the steps

  /** Whether a control or a screen is still awaited. */
  protected get isWaiting(): boolean {
    return this._target === this;
  }

  /** A place for the text at a height above the lower edge of the window. */
  protected fromBottom(height: number): Vec2 {
    return { x: 0, y: height - UIMrg.root.height / 2 };
  }

  protected shown<Name extends PanelName>(name: Name): Panels[Name] | null {
    return UIMrg.isShowPanel(name) ? (UIMrg.getPanel(name) as Panels[Name]) : null;
  }

  /** Points at a control of a screen once that is shown. */
  protected pointAt<Name extends PanelName>(name: Name, find: (panel: Panels[Name]) => Node | null): void {
    const panel = this.isWaiting ? this.shown(name) : null;
    const control = panel && find(panel);
    if (control) this.setTarget(control);
  }

  /** The same for a control that leads to another screen. It is skipped if the player is already there. */
  protected lead<Name extends PanelName>(
    name: Name,
    find: (panel: Panels[Name]) => Node | null,
    goal: PanelName,
  ): void {
    if (this.shown(goal)) this.next();
    else this.pointAt(name, find);
  }

  protected override onDestroy(): void {
    super.onDestroy();
    this._target = null;
  }
}
