import { RuleTips } from '#core/Module/Tips/RuleTips';
import { UILayer } from '#core/UI/UILayer';
import { UIPopupPanel } from '#core/UI/UIPopupPanel';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { say } from '#core/Utils/say';
import { ScrollView } from '#engine/Widgets/ScrollView';
import { ActionOpenCfg } from '../../Config/ActionOpenCfg';
import { FeatureId } from '../../Config/Ids/FeatureId';
import { FuncShopType } from '../../Config/Ids/FuncShopType';
import { ItemId } from '../../Config/Ids/ItemId';
import { StoreMrg } from '../../Manager/StoreMrg';
import { CurrencyCom } from '../Coms/Currency/CurrencyCom';
import { FuncShopItemCom } from '../Coms/Shop/FuncShopItemCom';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    RecruitShopPanel: RecruitShopPanel;
  }
}

/** Sells shards of heroes whom the player owns for coins that recruiting brings. */
export class RecruitShopPanel extends UIPopupPanel {
  static override readonly RES = new UIViewRes('RecruitShopView', 'Store', UILayer.TopLayer);

  private readonly goods = this.rows('root/scrollView/view/content/Item', FuncShopItemCom);

  static {
    ClassUtils.register('RecruitShopPanel', this);
  }

  protected override onInit(): void {
    this.closeBy('root/btnClose');
    this.onClick('root/title/btnRule', this.onTouchRuleHandler);
    const currency = this.addCom(CurrencyCom.create(this.node('currency')));
    currency.setCurrency(ItemId.ExchangeCoin);
    this.addHotRect(currency);
  }

  /** Goods keep the places that they had at first; what has become of them since, they see for themselves. */
  protected override onShow(): void {
    if (this.goods.items.length > 0) return;
    const goods = StoreMrg.ins.getFuncShopDatas(FuncShopType.Exchange) ?? [];
    this.goods.fill([...goods].sort((a, b) => Number(a.isLocked()) - Number(b.isLocked()) || a.id - b.id));
  }

  protected override onReset(): void {
    this.part(ScrollView, 'root/scrollView').scrollToTop();
  }

  private onTouchRuleHandler(): void {
    const rules = ActionOpenCfg.ins.getDesc(FeatureId.HeroExchange);
    RuleTips.show(this.node('root/title/btnRule'), say('英雄兑换'), rules);
  }
}
