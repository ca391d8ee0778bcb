import { UILayer } from '#core/UI/UILayer';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { FuncShopType } from '../../Config/Ids/FuncShopType';
import { ArenaMrg } from '../../Manager/ArenaMrg';
import { RulesCom } from '../Coms/Button/RulesCom';
import { AbsFuncShopPanel } from '../Coms/Shop/AbsFuncShopPanel';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    ArenaShopPanel: ArenaShopPanel;
  }
}

const RULES = ['1.参与竞技场排位可获得勇士勋章。', '2.段位提高，解锁新商品。', '3.每日0点重置限购次数。'];

/** The shop that takes the arena's wages. It is shown with the player's grade. */
export class ArenaShopPanel extends AbsFuncShopPanel<number> {
  static override readonly RES = new UIViewRes('ArenaShopView', 'Arena', UILayer.TopLayer);

  protected override readonly shop = FuncShopType.Arena;
  protected override readonly currency = ArenaMrg.Currency;

  static {
    ClassUtils.register('ArenaShopPanel', this);
  }

  protected override onInit(): void {
    super.onInit();
    this.addCom(RulesCom.create(this.node('root/title/btnRule'), '竞技场商店', RULES));
  }
}
