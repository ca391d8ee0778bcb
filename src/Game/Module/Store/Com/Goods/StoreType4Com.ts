import { UIComponent } from '#core/UI/UIComponent';
import { ProductType } from '../../../../Config/Ids/ProductType';
import { PayCfg } from '../../../../Config/PayCfg';
import { MrgEvent } from '../../../../Manager/Event/MrgEvent';
import { PayMrg } from '../../../../Manager/PayMrg';
import { PlayerMrg } from '../../../../Manager/PlayerMrg';
import { StoreItemCom3 } from './StoreItemCom3';

/** Diamonds for real money, at the prices of the player's sales channel. */
export class StoreType4Com extends UIComponent {
  private readonly products = this.rows('goods/Item3', StoreItemCom3, this.onTouchProductHandler);

  protected override onInit(): void {
    // Told after each change of what was paid, also by a login.
    this.follow(PayMrg.ins, MrgEvent.RedDotStateChange, this.refresh);
    this.refresh();
  }

  /** The channel is known with the login alone. */
  protected override onShow(): void {
    this.refresh();
  }

  private refresh(): void {
    this.products.fill(PayCfg.ins.getDatasByType(PlayerMrg.ins.channel, ProductType.Diamonds) ?? []);
  }

  private onTouchProductHandler({ product }: StoreItemCom3): void {
    PayMrg.ins.pay(product.payId);
  }
}
