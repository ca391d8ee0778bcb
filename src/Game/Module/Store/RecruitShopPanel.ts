import { UILayer } from '#core/UI/UILayer';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { FeatureId } from '../../Config/Ids/FeatureId';
import { FuncShopType } from '../../Config/Ids/FuncShopType';
import { ItemId } from '../../Config/Ids/ItemId';
import type { FuncShopInfo } from '../../Info/FuncShopInfo';
import { RulesCom } from '../Coms/Button/RulesCom';
import { AbsFuncShopPanel } from '../Coms/Shop/AbsFuncShopPanel';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    RecruitShopPanel: RecruitShopPanel;
  }
}

/** Sells shards of heroes whom the player owns for coins that recruiting brings. */
export class RecruitShopPanel extends AbsFuncShopPanel {
  static override readonly RES = new UIViewRes('RecruitShopView', 'Store', UILayer.TopLayer);

  protected override readonly shop = FuncShopType.Exchange;
  protected override readonly currency = ItemId.ExchangeCoin;

  static {
    ClassUtils.register('RecruitShopPanel', this);
  }

  protected override onInit(): void {
    super.onInit();
    this.addCom(RulesCom.create(this.node('root/title/btnRule'), '英雄兑换', FeatureId.HeroExchange));
  }

  /** The heroes whom the player owns come first. */
  protected override arrange(goods: readonly FuncShopInfo[]): readonly FuncShopInfo[] {
    return [...goods].sort((a, b) => Number(a.isLocked()) - Number(b.isLocked()) || a.id - b.id);
  }
}
