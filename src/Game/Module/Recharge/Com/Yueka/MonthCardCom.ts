/*
 * Makes one view for each product of the card type and tells it whether its first purchase bonus
 * is still on offer. The rest of a card's state is drawn by the card itself.
 */
import { UIComponent } from '#core/UI/UIComponent';
import { ProductType } from '../../../../Config/Ids/ProductType';
import { PayCfg } from '../../../../Config/PayCfg';
import { MrgEvent } from '../../../../Manager/Event/MrgEvent';
import { PayMrg } from '../../../../Manager/PayMrg';
import { MonthCardItemCom } from './MonthCardItemCom';

/** The cards that bring gifts and privileges for some days. */
export class MonthCardCom extends UIComponent {
  /**
   * Places are counted after the filter, so the first card takes the node card0 wherever it stands
   * in the product list.
   */
  private readonly cards = PayCfg.ins.list
    .filter(({ type }) => type === ProductType.Card)
    .map((product, place) => this.addCom(MonthCardItemCom.create(this.node(`card${place}`), product)));

  protected override onInit(): void {
    this.follow(PayMrg.ins, MrgEvent.PayChange, this.onPayChangeHandler);
  }

  protected override onShow(): void {
    this.onPayChangeHandler();
  }

  private onPayChangeHandler(): void {
    // The answer is turned round: a bonus that was given is no longer offered.
    for (const card of this.cards) card.setFirstState(!PayMrg.ins.isGiveFirstGood(card.product.payId));
  }
}
