import { UIMrg } from '#core/Manager/UIMrg';
import { UILayer } from '#core/UI/UILayer';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { AbsGuideAction } from './AbsGuideAction';

/** Popups over the tabs. */
const LAYERS = [UILayer.PopLayer, UILayer.TopLayer];

/** A hint at the card tab, as long as the player is elsewhere. */
export class Guide5 extends AbsGuideAction {
  protected override readonly steps = [this.G1];

  static {
    ClassUtils.register('Guide5', this);
  }

  private G1(): void {
    const isFree = !UIMrg.havePanelByLayer(LAYERS) && !this.shown('CardPanel');
    this.setTarget((isFree && this.shown('MainPanel')?.getCardCom().view) || null);
  }
}
