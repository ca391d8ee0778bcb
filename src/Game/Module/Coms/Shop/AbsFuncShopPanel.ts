import { UIPopupPanel } from '#core/UI/UIPopupPanel';
import type { FuncShopType } from '../../../Config/Ids/FuncShopType';
import type { ItemId } from '../../../Config/Ids/ItemId';
import type { FuncShopInfo } from '../../../Info/FuncShopInfo';
import { StoreMrg } from '../../../Manager/StoreMrg';
import { CurrencyCom } from '../Currency/CurrencyCom';
import { FuncShopItemCom } from './FuncShopItemCom';

/** A shop that takes a currency of its own, which is counted above it. */
export abstract class AbsFuncShopPanel<Data = null> extends UIPopupPanel<Data> {
  protected abstract readonly shop: FuncShopType;
  protected abstract readonly currency: ItemId;

  private readonly goods = this.rows('root/scrollView/view/content/Item', FuncShopItemCom);

  /** The order of the goods. */
  protected arrange(goods: readonly FuncShopInfo[]): readonly FuncShopInfo[] {
    return goods;
  }

  protected override onInit(): void {
    this.closeBy('root/btnClose');
    const currency = this.addCom(CurrencyCom.create(this.node('currency')));
    currency.setCurrency(this.currency);
    this.addHotRect(currency);
  }

  /** Goods keep their places, and update themselves. */
  protected override onShow(): void {
    if (this.goods.items.length > 0) return;
    this.goods.fill(this.arrange(StoreMrg.ins.getFuncShopDatas(this.shop) ?? []));
  }
}
