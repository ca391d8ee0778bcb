import { UIMrg } from '#core/Manager/UIMrg';
import { UIComponent } from '#core/UI/UIComponent';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { device } from '#engine/Device/Device';
import { type SceneTouch, TouchType } from '#engine/Touch/SceneTouch';

/** The size of the corner. */
const WIDTH = 150;
const HEIGHT = 200;

const TAPS = 3;
/** Milliseconds within which the next tap has to come. */
const PAUSE = 500;

/** The upper right corner of the screen, where testers open the console with three quick taps. */
export class GMHotCom extends UIComponent {
  private lastTap = 0;
  private taps = 0;

  static {
    ClassUtils.register('GMHotCom', this);
  }

  protected override onTouchEvenHandler({ type, location }: SceneTouch): void {
    const { width, height } = this.view;
    if (type !== TouchType.End || location.x <= width - WIDTH || location.y <= height - HEIGHT) return;
    const now = device.nature.now();
    this.taps = now - this.lastTap < PAUSE ? this.taps + 1 : 1;
    if (this.taps >= TAPS) UIMrg.show('NetCmdPanel');
    else this.lastTap = now;
  }
}
