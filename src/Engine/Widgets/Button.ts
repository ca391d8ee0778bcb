import { type Stepped, stages } from '../Base/Steps';
import { Component, type Fields } from '../Scene/Component';
import { type SceneTouch, TouchType } from '../Touch/SceneTouch';

/** Seconds that a button takes to give way. */
const PRESS_TIME = 0.07;

/** A press from the touch's start until the button has its old size again. */
interface Press {
  down: boolean;
  /** From 0 at rest to 1 when fully pressed. */
  depth: number;
  readonly restX: number;
  readonly restY: number;
  shownX: number;
  shownY: number;
}

/**
 * Gives way under the finger and keeps its touch from the nodes around it. What a button does is told by its
 * node's own touch end. One that is not interactable still hears its touches, and lets them pass on.
 */
export class Button extends Component implements Stepped {
  static override readonly type: string = 'Button';
  static override readonly fields: Fields = { interactable: 'value', transition: 'value', zoom: 'value' };

  transition: 'scale' | 'none' = 'scale';
  /** The size under the finger, as a share of the usual one. */
  zoom = 0.94;

  private _interactable = true;
  private press: Press | null = null;

  get interactable(): boolean {
    return this._interactable;
  }

  set interactable(value: boolean) {
    this._interactable = value;
    if (!value && this.press) this.press.down = false;
  }

  override onAttach(): void {
    for (const phase of Object.values(TouchType)) this.node.on(phase, this.onTouch, this);
  }

  override onIdle(): void {
    this.endPress();
  }

  override onDestroy(): void {
    this.node.targetOff(this);
    this.endPress();
  }

  step(dt: number): void {
    const { press, node } = this;
    if (!press || this.isScaledByOthers(press)) {
      this.endPress();
      return;
    }
    press.depth = Math.min(1, Math.max(0, press.depth + ((press.down ? 1 : -1) * dt) / PRESS_TIME));
    if (press.depth === 0) {
      this.endPress();
      return;
    }
    const scale = 1 - press.depth * (1 - this.zoom);
    node.scaleX = press.shownX = press.restX * scale;
    node.scaleY = press.shownY = press.restY * scale;
  }

  protected onTouch(touch: SceneTouch): void {
    if (!this._interactable || !this.enabled) return;
    touch.stopPropagation();
    if (this.transition === 'none') return;
    if (touch.type === TouchType.Start) this.startPress();
    else if (this.press) this.press.down = touch.type === TouchType.Move && this.node.hitTest(touch.location);
  }

  private startPress(): void {
    const { scaleX, scaleY } = this.node;
    this.press ??= { down: true, depth: 0, restX: scaleX, restY: scaleY, shownX: scaleX, shownY: scaleY };
    this.press.down = true;
    stages.motion.add(this);
  }

  private endPress(): void {
    stages.motion.remove(this);
    if (this.press && !this.isScaledByOthers(this.press)) {
      this.node.scaleX = this.press.restX;
      this.node.scaleY = this.press.restY;
    }
    this.press = null;
  }

  private isScaledByOthers(press: Press): boolean {
    return this.node.scaleX !== press.shownX || this.node.scaleY !== press.shownY;
  }
}
