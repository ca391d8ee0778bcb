import { SoundMrg } from '#core/Manager/SoundMrg';
import { UIMrg } from '#core/Manager/UIMrg';
import type { Node } from '#engine/Scene/Node';
import { TouchType } from '#engine/Touch/SceneTouch';
import { ButtonCom } from '../../../Coms/Button/ButtonCom';
import type { Nook } from './nooks';

/** A nook of the guild's hall; a tap leads into it. */
export class NookCom extends ButtonCom {
  constructor(
    view: Node,
    private readonly nook: Nook,
  ) {
    super(view);
  }

  protected override onInit(): void {
    super.onInit();
    this.view.on(TouchType.End, this.enter, this);
  }

  checkReddot(): void {
    this.setReddot(this.nook.calls?.() ?? false);
  }

  private enter(): void {
    SoundMrg.click();
    UIMrg.show(this.nook.screen);
  }
}
