import { TouchType } from '#engine/Touch/SceneTouch';
import { AbsSwitchCom } from '../../Coms/Choice/AbsSwitchCom';

/** The switch of a setting, on at first and without colour while it is off. */
export class SoundSwitchCom extends AbsSwitchCom {
  protected override onInit(): void {
    super.onInit();
    this.setSilently(true);
    this.node('btnSwitch').on(TouchType.End, this.turn, this);
  }

  protected override findParts() {
    const part = (name: string) => this.node(`btnSwitch/${name}`);
    return { on: part('no'), off: part('off'), knob: part('imgIcon'), onX: 53 };
  }

  protected override draw(duration: number): void {
    super.draw(duration);
    this.setGray(!this.checked);
  }
}
