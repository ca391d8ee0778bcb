/*
 * Draws one offer with its items, title, rebate and a button that either pays or claims for free.
 * setData sets what depends on the offer itself, and setBuyTimes what depends on the purchases.
 * Texts and counts are drawn apart, so a new count redraws only the button states and the price,
 * while a change of language redraws both.
 */
import { ResMrg } from '#core/Manager/ResMrg';
import { UIComponent } from '#core/UI/UIComponent';
import { say } from '#core/Utils/say';
import { Color } from '#engine/Math/Color';
import { Label } from '#engine/Widgets/Label';
import { LabelOutline } from '#engine/Widgets/LabelOutline';
import { Sprite } from '#engine/Widgets/Sprite';
import type { DaySpecialOfferData } from '../../../../Config/Item/DaySpecialOfferData';
import { PayCfg } from '../../../../Config/PayCfg';
import { PayMrg } from '../../../../Manager/PayMrg';
import { PlayerMrg } from '../../../../Manager/PlayerMrg';
import { WelfareMrg } from '../../../../Manager/WelfareMrg';
import { ClaimCom, ClaimState } from '../../../Coms/Button/ClaimCom';
import { ItemCom } from '../../../Coms/Item/ItemCom';

/** Outlines of the titles, by offer. */
const OUTLINES: Readonly<Record<number, string>> = {
  1001: '#4DB4CE',
  1002: '#5A7BAC',
  1003: '#AF60E4',
  1004: '#96733C',
};

/** An offer of the day, for nothing or for money. */
export class TehuiItemCom extends UIComponent {
  private readonly items = this.rows('items/ItemCom', ItemCom);
  /**
   * The callbacks read the offer when they run, because it is not set yet while the fields are
   * being initialized.
   */
  private readonly btnPay = this.addCom(
    ClaimCom.create(this.node('bottom/btnPay'), () => PayMrg.ins.confirmPay(this.data.payId)),
  );
  private readonly btnFree = this.addCom(
    ClaimCom.create(this.node('bottom/btnFree'), () => WelfareMrg.ins.buyDaySpecialOffer(this.data.id)),
  );
  data!: DaySpecialOfferData;
  /**
   * Stays 0 until setBuyTimes is called, so a new row with a limit of 1 or more first appears as
   * still available.
   */
  private times = 0;

  protected override onLang(): void {
    if (this.data) this.showTexts();
  }

  setData(offer: DaySpecialOfferData): void {
    this.data = offer;
    const { id, payId, payItem } = offer;
    ResMrg.loadSprite(this.part(Sprite), `Atlas/Welfare/${id}`);
    const outline = OUTLINES[id];
    // An id without an entry leaves the outline's colour as it is.
    if (outline) this.part(LabelOutline, 'txtTitle').color = Color.fromHex(outline);
    // A pay id of 0 marks a free offer, so exactly one of the two buttons is visible.
    this.btnPay.active = payId !== 0;
    this.btnFree.active = payId === 0;
    this.items.fill(payItem);
    this.showTexts();
  }

  setBuyTimes(times: number): void {
    this.times = times;
    this.showTimes();
  }

  private showTexts(): void {
    const { name, rebate } = this.data;
    this.part(Label, 'txtTitle').text = say(name);
    this.node('rebate').active = rebate !== 0;
    this.part(Label, 'rebate/txtRebate').text = say('返利\n{n}%', { n: rebate });
    this.showTimes();
  }

  private showTimes(): void {
    const { payId, limit } = this.data;
    // With a limit of 2, counts of 0 and 1 leave the offer open, and 2 closes it.
    const isLeft = this.times < limit;
    const state = isLeft ? ClaimState.Open : ClaimState.Done;
    this.btnPay.setState(state);
    this.btnFree.setState(state);
    // Which price holds is known with the login, which tells the channel.
    const product = PayCfg.ins.getDataByPayId(payId, PlayerMrg.ins.channel);
    // If no product is found for the channel, the label shows the currency sign alone. The text is
    // set for free offers too, whose pay button is hidden.
    this.part(Label, 'bottom/btnPay/Background/txtValue').text = isLeft
      ? `￥${product?.amount ?? ''}`
      : say('已购买');
  }
}
