import { type SceneTouch, TouchType } from '#engine/Touch/SceneTouch';
import { AbsSwitchCom } from './AbsSwitchCom';

/** A switch that is off at first. The whole of it can be tapped. */
export class SwitchCom extends AbsSwitchCom {
  protected override findParts() {
    return { on: this.node('on'), off: this.node('off'), knob: this.node('imgIcon'), onX: -40 };
  }

  protected override onTouchEvenHandler(event: SceneTouch): void {
    if (event.type === TouchType.End) this.turn();
  }
}
