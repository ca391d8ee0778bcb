/*
 * Draws one card in two states: for sale, with its price and what a purchase brings, or running,
 * with the days left and a gift to claim each day. The card's row and its live info are looked up
 * once in onInit, and the drawing relies on both. Texts are set when the language is, while
 * onStageChange redraws the state whenever the info reports a change, the view is shown or the
 * language is set. The first purchase bonus is controlled from outside.
 */
import { LangCfg } from '#core/Config/LangCfg';
import { InfoEvent } from '#core/Info/InfoEvent';
import { ResMrg } from '#core/Manager/ResMrg';
import { UIComponent } from '#core/UI/UIComponent';
import { say } from '#core/Utils/say';
import { Color } from '#engine/Math/Color';
import type { Node } from '#engine/Scene/Node';
import { Label } from '#engine/Widgets/Label';
import { LabelOutline } from '#engine/Widgets/LabelOutline';
import { RichText } from '#engine/Widgets/RichText';
import { Sprite } from '#engine/Widgets/Sprite';
import { ActionOpenCfg } from '../../../../Config/ActionOpenCfg';
import { FeatureId } from '../../../../Config/Ids/FeatureId';
import { ProductId } from '../../../../Config/Ids/ProductId';
import type { PayCardData } from '../../../../Config/Item/PayCardData';
import type { PayData } from '../../../../Config/Item/PayData';
import { PayCardCfg } from '../../../../Config/PayCardCfg';
import type { PayCardInfo } from '../../../../Info/PayCardInfo';
import { PayMrg } from '../../../../Manager/PayMrg';
import { ClaimCom, ClaimState } from '../../../Coms/Button/ClaimCom';
import { ItemCom } from '../../../Coms/Item/ItemCom';

/** Face of the claim button, colour of its words and their outline. */
type ClaimLook = readonly [face: string, label?: string, outline?: string];
/**
 * Here only the face is named, so the words and their outline are left as they are.
 */
const OPEN: ClaimLook = ['btn_yellow1'];
const OPEN_AD_FREE: ClaimLook = ['btn_red1', '#530A58', '#DEB0E9'];
const TAKEN: ClaimLook = ['btn_yellow1', '#945129', '#FEEC82'];

/** A card: what it brings, and its price or, while it runs, today's gift. */
export class MonthCardItemCom extends UIComponent {
  private readonly items = this.rows('itemLayout/ItemCom', ItemCom);
  private readonly btnReceive = this.addCom(
    ClaimCom.create(this.node('btnReceive'), this.onTouchReceiveHandler.bind(this)),
  );
  private card!: PayCardData;
  private info!: PayCardInfo;

  constructor(
    view: Node,
    readonly product: PayData,
  ) {
    super(view);
  }

  protected override onInit(): void {
    const { payId, amount, icon, firstGold } = this.product;
    // Each product shown must have a card row, and the row an info, since neither is checked for
    // being missing.
    this.card = PayCardCfg.ins.getCardByPayId(payId)!;
    this.info = PayMrg.ins.getCard(this.card.id)!;
    ResMrg.loadSprite(this.part(Sprite, 'imgIcon'), `Atlas/Recharge/${icon}`);
    this.part(Label, 'btnRecharge/Background/txtPrice').text = `￥${amount}`;
    this.part(Label, 'first/layout/txtFirst').text = String(firstGold);
    this.onClick('btnRecharge', this.onTouchRechargeHandler);
    // The card listens to its own info, so a change to one card doesn't redraw the others.
    this.follow(this.info, InfoEvent.StageChanged, this.onStageChange);
  }

  protected override onLang(): void {
    const { langNameId = 0, name, langDescId = 0, desc, payId } = this.product;
    // The ad-free card has a description of its own, and all other cards share the one of the
    // month card.
    const feature = payId === ProductId.AdFreeCard ? FeatureId.AdFreeCard : FeatureId.MonthCard;
    this.part(Label, 'txtName').text = LangCfg.ins.getConfContent(langNameId, name);
    this.part(Label, 'title/txtTitle').text = LangCfg.ins.getConfContent(langDescId, desc);
    this.part(RichText, 'txtDesc').text = `<b>${ActionOpenCfg.ins.getDesc(feature)}</b>`;
    this.part(Label, 'txtDay').text = say('有效期持续{n}天', { n: this.card.day });
    // The state has words of its own, so they must be written again in the new language.
    this.onStageChange();
  }

  protected override onShow(): void {
    this.onStageChange();
  }

  /** The bonus for the first purchase, unless it was given. */
  setFirstState(isOffered: boolean): void {
    // A product without bonus gold never shows the mark, even if its first purchase is still to
    // come.
    this.node('first').active = isOffered && this.product.firstGold > 0;
  }

  private onStageChange(): void {
    const { info, card } = this;
    const isActive = info.isExist();
    // The buy and claim buttons exclude each other: just one of them is visible at a time.
    this.node('btnRecharge').active = !isActive;
    this.btnReceive.active = isActive;
    this.node('txtTime').active = isActive;
    // The current day still counts as left. A card of 30 days shows 30 on day 1 and 1 on day 30.
    this.part(Label, 'txtTime').text = say('倒计时：{n}天', { n: card.day - info.curDay + 1 });
    this.part(Label, 'daygain/txtAwardDesc').text = isActive ? say('每日获得') : say('购买获得');
    // A running card shows its daily gift, and one for sale shows what the purchase itself brings.
    this.items.fill(isActive ? card.dailyItem : this.product.payItem);
    // Without a gift today the button reads as taken. For a card that isn't running this can't be
    // seen, as the button was hidden above.
    if (info.hasTodayReward()) {
      this.btnReceive.setState(ClaimState.Open, say('领取'));
      this.setClaimLook(this.product.payId === ProductId.AdFreeCard ? OPEN_AD_FREE : OPEN);
    } else {
      this.btnReceive.setState(ClaimState.Done, say('已领取'));
      this.setClaimLook(TAKEN);
    }
  }

  private setClaimLook([face, label, outline]: ClaimLook): void {
    ResMrg.loadSprite(this.part(Sprite, 'btnReceive/Background'), `Atlas/General/${face}`, true);
    const txtLabel = this.node('btnReceive/Background/txtLabel');
    if (label) txtLabel.color = Color.fromHex(label);
    if (outline) txtLabel.getComponent(LabelOutline)!.color = Color.fromHex(outline);
  }

  private onTouchRechargeHandler(): void {
    PayMrg.ins.confirmPay(this.product.payId);
  }

  private onTouchReceiveHandler(): void {
    // Claims go by the card's own id, while purchases go by the product's pay id. The two must not
    // be mixed up.
    PayMrg.ins.giveCardDailyReward(this.card.id);
  }
}
