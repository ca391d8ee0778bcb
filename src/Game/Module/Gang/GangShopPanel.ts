/*
 * Sets up the shared shop panel for the guild's shop and currency, and closes it when the player
 * leaves the guild.
 */
import { UILayer } from '#core/UI/UILayer';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { FuncShopType } from '../../Config/Ids/FuncShopType';
import { MrgEvent } from '../../Manager/Event/MrgEvent';
import { GangMrg } from '../../Manager/GangMrg';
import { AbsFuncShopPanel } from '../Coms/Shop/AbsFuncShopPanel';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    GangShopPanel: GangShopPanel;
  }
}

/** What the guild sells to its members, the more the higher its level. */
export class GangShopPanel extends AbsFuncShopPanel {
  static override readonly RES = new UIViewRes('GangShopView', 'Gang', UILayer.TopLayer);

  /**
   * These fields are assigned after the base constructor has finished, so AbsFuncShopPanel can
   * read them in later calls but not in its constructor.
   */
  protected override readonly shop = FuncShopType.Guild;
  protected override readonly currency = GangMrg.Currency;

  static {
    ClassUtils.register('GangShopPanel', this);
  }

  protected override onInit(): void {
    super.onInit();
    this.follow(GangMrg.ins, MrgEvent.GangLeave, this.closeSelf);
  }
}
