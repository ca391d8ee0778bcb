import { ResMrg } from '#core/Manager/ResMrg';
import { UIComponent } from '#core/UI/UIComponent';
import { Label } from '#engine/Widgets/Label';
import { Sprite } from '#engine/Widgets/Sprite';
import type { PayData } from '../../../../Config/Item/PayData';
import { PayMrg } from '../../../../Manager/PayMrg';

/** A heap of diamonds for real money, with a bonus for the first time. */
export class StoreItemCom3 extends UIComponent {
  product!: PayData;

  setData(product: PayData): void {
    this.product = product;
    const { payId, gold, firstGold, amount, icon } = product;
    this.part(Label, 'card/txtGold').text = String(gold);
    this.part(Label, 'price/layout/txtPrice').text = `￥${amount}`;
    this.part(Label, 'first/txtFirst').text = String(firstGold);
    this.node('first').active = firstGold > 0 && !PayMrg.ins.isGiveFirstGood(payId);
    ResMrg.loadSprite(this.part(Sprite, 'card/imgStore'), `Atlas/Store/${icon}`);
  }
}
