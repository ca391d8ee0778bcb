import { RuleTips } from '#core/Module/Tips/RuleTips';
import { UILayer } from '#core/UI/UILayer';
import { UIPopupPanel } from '#core/UI/UIPopupPanel';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { ScrollView } from '#engine/Widgets/ScrollView';
import { FuncShopType } from '../../Config/Ids/FuncShopType';
import { ArenaMrg } from '../../Manager/ArenaMrg';
import { StoreMrg } from '../../Manager/StoreMrg';
import { CurrencyCom } from '../Coms/Currency/CurrencyCom';
import { FuncShopItemCom } from '../Coms/Shop/FuncShopItemCom';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    ArenaShopPanel: ArenaShopPanel;
  }
}

const RULES = ['1.参与竞技场排位可获得勇士勋章。', '2.段位提高，解锁新商品。', '3.每日0点重置限购次数。'];

/** What the arena's wages buy. It is shown with the player's grade. */
export class ArenaShopPanel extends UIPopupPanel<number> {
  static override readonly RES = new UIViewRes('ArenaShopView', 'Arena', UILayer.TopLayer);

  private readonly goods = this.rows('root/scrollView/view/content/Item', FuncShopItemCom);

  static {
    ClassUtils.register('ArenaShopPanel', this);
  }

  protected override onInit(): void {
    this.closeBy('root/btnClose');
    this.onClick('root/title/btnRule', this.onTouchRuleHandler);
    const currency = this.addCom(CurrencyCom.create(this.node('currency')));
    currency.setCurrency(ArenaMrg.Currency);
    this.addHotRect(currency);
  }

  protected override onShow(): void {
    this.goods.fill(StoreMrg.ins.getFuncShopDatas(FuncShopType.Arena) ?? []);
  }

  protected override onReset(): void {
    this.part(ScrollView, 'root/scrollView').scrollToTop();
  }

  private onTouchRuleHandler(): void {
    RuleTips.show(this.node('root/title/btnRule'), '竞技场商店', RULES.join('\n'));
  }
}
