import { SoundMrg } from '#core/Manager/SoundMrg';
import { type PanelName, UIMrg } from '#core/Manager/UIMrg';
import type { Node } from '#engine/Scene/Node';
import { TouchType } from '#engine/Touch/SceneTouch';
import { ButtonCom } from '../../Coms/Button/ButtonCom';

/** A feature's button that opens its screen. */
export class ScreenButtonCom extends ButtonCom {
  constructor(
    view: Node,
    /** Its name, or what tells it at the time of the tap. */
    private readonly screen: PanelName | (() => PanelName),
  ) {
    super(view);
  }

  protected override onInit(): void {
    super.onInit();
    this.on(TouchType.End, this.onTouchButtonHandler, this);
  }

  private onTouchButtonHandler(): void {
    SoundMrg.click();
    const screen = typeof this.screen === 'string' ? this.screen : this.screen();
    UIMrg.show(screen);
  }
}
