import { AbsObject } from '#core/Base/AbsObject';
import { GlobalEvent } from '#core/Base/GlobalEvent';
import { GlobalEventMrg } from '#core/Base/GlobalEventMrg';
import { TimeMrg } from '#core/Manager/TimeMrg';
import { GeneralTips } from '#core/Module/Tips/GeneralTips';
import { Command } from '#core/Net/Command';
import { GameClient } from '#core/Net/GameClient';
import type { Replies } from '#core/Net/Protocol';
import { GameSDK } from '#core/Sdks/GameSDK';
import type { PayOrder } from '#core/Sdks/PayOrder';
import { MathUtils } from '#core/Utils/MathUtils';
import { say } from '#core/Utils/say';
import { ActivityType } from '../Config/Ids/ActivityType';
import { FeatureId } from '../Config/Ids/FeatureId';
import { PayCardId } from '../Config/Ids/PayCardId';
import { ProductType } from '../Config/Ids/ProductType';
import { PayCardCfg } from '../Config/PayCardCfg';
import { PayCfg } from '../Config/PayCfg';
import { PayFundCfg } from '../Config/PayFundCfg';
import { PayTokenCfg } from '../Config/PayTokenCfg';
import { PayWeekCfg } from '../Config/PayWeekCfg';
import { PayCardInfo } from '../Info/PayCardInfo';
import type { BattlePassState, FirstPayState, FundState, PayState, WeekSignState } from '../Protocol/Pay';
import type { Bought } from '../Protocol/Store';
import { ActionOpenMrg } from './ActionOpenMrg';
import { ActivityMrg } from './ActivityMrg';
import { MrgEvent } from './Event/MrgEvent';
import { PlayerMrg } from './PlayerMrg';
import { PrivilegeMrg } from './PrivilegeMrg';

/** What the player is told when buying a card that still runs. */
const RUNNING_CARD: Readonly<Record<number, string>> = {
  [PayCardId.AdFree]: '免广告卡已存在',
  [PayCardId.Month]: '月卡还没有结束',
};

const NO_PACK = -1;
const NO_DISCOUNTS = { card: false, token: false, week: false, fund: false };

/** What the player has paid for, and the orders for more. */
export class PayMrg extends AbsObject {
  private static _ins: PayMrg | null = null;

  private readonly cards: readonly PayCardInfo[];
  private state: PayState | null = null;
  private _limitPackTime = NO_PACK;
  private _salePack: readonly Bought[] | null = null;
  private redDots = { first: false, ...NO_DISCOUNTS };

  static get ins(): PayMrg {
    return (PayMrg._ins ??= new PayMrg());
  }

  constructor() {
    super();
    this.cards = PayCardCfg.ins.list.map(row => PayCardInfo.create(row));
  }

  init(pay: PayState): void {
    this.setData(pay);
    GlobalEventMrg.on(GlobalEvent.NewDay, this.onNewDay, this);
    ActivityMrg.ins.on(MrgEvent.ActivityChange, this.checkRedDot, this);
    PlayerMrg.ins.on(MrgEvent.ChapterChange, this.checkRedDot, this);
    GameClient.ins.onNetCmd(Command.PayInfoResp, this.onInfo, this);
    GameClient.ins.onNetCmd(Command.PayResp, this.onOrder, this);
    GameClient.ins.onNetCmd(Command.PayCardRewardResp, this.onCardReward, this);
    GameClient.ins.onNetCmd(Command.PayTokenInfoResp, this.onPartChange, this);
    GameClient.ins.onNetCmd(Command.PayWeekInfoResp, this.onPartChange, this);
    GameClient.ins.onNetCmd(Command.PayFundRewardResp, this.onPartChange, this);
    // For screens that are open when the connection is restored.
    this.emit(MrgEvent.PayChange, { pay });
  }

  setData(pay: PayState): void {
    this.state = { ...pay };
    this.setLimitPack(pay.limitPack);
    if (pay.salePack) this._salePack = [...pay.salePack].sort((a, b) => a.id - b.id);
    for (const card of pay.card) this.getCard(card.id)?.setData(card);
    this.checkRedDot();
    PrivilegeMrg.ins.rebuild();
  }

  // What was bought

  getCard(id: number): PayCardInfo | null {
    return this.cards.find(card => card.data!.id === id) ?? null;
  }

  getCardList(): readonly PayCardInfo[] {
    return this.cards;
  }

  /** Whether the first recharge was made. */
  isFirstPay(): boolean {
    return (this.firstPay?.st ?? 0) >= 1;
  }

  /** Whether all its daily gifts were taken too. */
  isFirstFinishPay(): boolean {
    return (this.firstPay?.st ?? 0) >= 2;
  }

  /** Whether the bonus for the first purchase of a product was given. */
  isGiveFirstGood(payId: number): boolean {
    return this.state?.first_gold_ids.includes(payId) ?? false;
  }

  get firstPay(): FirstPayState | null {
    return this.state?.first ?? null;
  }

  /** The battle pass. */
  get token(): BattlePassState | null {
    return this.state?.token ?? null;
  }

  /** Whether a reward of the battle pass waits. */
  get hasTokenReward(): boolean {
    return this.token !== null && hasLevel(this.token);
  }

  get week(): WeekSignState | null {
    return this.state?.week ?? null;
  }

  get fund(): FundState | null {
    return this.state?.fund ?? null;
  }

  /** Whether a reward of the fund waits. */
  get hasFundReward(): boolean {
    return this.fund !== null && hasChapter(this.fund);
  }

  /** How often each pack of the store was bought, by rising id. */
  get salePack(): readonly Bought[] | null {
    return this._salePack;
  }

  // Orders

  confirmPay(payId: number): void {
    this.pay(payId);
  }

  /** Orders a product. `ext` tells what was chosen where there is a choice. */
  pay(payId: number, ext = ''): void {
    const product = PayCfg.ins.getDataByPayId(payId, PlayerMrg.ins.channel);
    if (!product) return;
    const refusal = RUNNING_CARD[product.subType];
    if (product.type === ProductType.Card && refusal && this.getCard(product.subType)?.isExist()) {
      GeneralTips.show(say(refusal));
      return;
    }
    GameClient.ins.send(Command.PayReq, { pay_id: payId, ext });
  }

  /** The platform collects the money; what was bought comes from the server. */
  private onOrder(order: PayOrder): void {
    GameSDK.pay(order);
  }

  // Rewards

  giveCardDailyReward(id: number): void {
    if (this.getCard(id)?.hasTodayReward()) GameClient.ins.send(Command.PayCardRewardReq, { id });
  }

  giveFirstDailyReward(): void {
    const first = this.firstPay;
    if (!first || (first.st === 1 && first.days.includes(first.cday))) return;
    GameClient.ins.onNetCmd(Command.PayFirstRewardResp, this.onPartChange, this);
    GameClient.ins.send(Command.PayFirstRewardReq, { day: first.cday });
  }

  /** Takes everything that is due in the battle pass. */
  givePayTokenReward(): void {
    GameClient.ins.send(Command.PayTokenRewardReq);
  }

  givePayWeekReward(day: number): void {
    GameClient.ins.send(Command.PayWeekRewardReq, { day });
  }

  /** Takes everything that is due in the fund. */
  givePayFundReward(): void {
    GameClient.ins.send(Command.PayFundRewardReq);
  }

  /** Buys so many more levels of the battle pass for diamonds. */
  payTokenBuyLevel(lv: number): void {
    GameClient.ins.send(Command.PayTokenBuyLevelReq, { lv });
  }

  // Packets of the server

  private onInfo(body: Replies[Command.PayInfoResp]): void {
    this.setData(body.pay);
    this.emit(MrgEvent.PayChange, body);
  }

  /** One part of the state, under its own name. */
  private onPartChange(body: Partial<PayState>): void {
    if (!this.state) return;
    Object.assign(this.state, body);
    this.checkRedDot();
    this.emit(MrgEvent.PayChange, body);
  }

  private onCardReward({ card }: Replies[Command.PayCardRewardResp]): void {
    this.getCard(card.id)?.setData(card);
    this.checkRedDot();
  }

  /** Waits for a random time, so that not all players ask at the same moment. */
  private onNewDay(): void {
    TimeMrg.timer.delayCall(this.requestInfo, this, MathUtils.randomFloat(0.3, 2));
  }

  private requestInfo(): void {
    GameClient.ins.send(Command.PayInfoReq);
  }

  // The pack that is on offer for a limited time

  /** When the offer ends; -1 without one. */
  get limitPackTime(): number {
    return this._limitPackTime;
  }

  private setLimitPack(end: number): void {
    this._limitPackTime = end > TimeMrg.serverTime ? end : NO_PACK;
    if (this._limitPackTime === NO_PACK) TimeMrg.timer.remove(this.checkLimitPack, this);
    else TimeMrg.timer.add(this.checkLimitPack, this, 1);
  }

  private checkLimitPack(): void {
    if (this._limitPackTime > TimeMrg.serverTime) return;
    this.setLimitPack(NO_PACK);
    this.emit(MrgEvent.RedDotStateChange);
  }

  // Red dots

  get firstReddot(): boolean {
    return this.redDots.first;
  }

  get cardReddot(): boolean {
    return this.redDots.card;
  }

  get tokenReddot(): boolean {
    return this.redDots.token;
  }

  get weekReddot(): boolean {
    return this.redDots.week;
  }

  get fundReddot(): boolean {
    return this.redDots.fund;
  }

  /** Something waits behind the discounts' icon. The first recharge has one of its own. */
  get redDotState(): boolean {
    const { card, token, week, fund } = this.redDots;
    return card || token || week || fund;
  }

  checkRedDot(): void {
    const { state, firstPay } = this;
    this.redDots =
      state && firstPay
        ? { first: hasDay(firstPay), ...this.findDiscounts(state) }
        : { first: false, ...NO_DISCOUNTS };
    this.emit(MrgEvent.RedDotStateChange);
  }

  private findDiscounts({ token, week, fund }: PayState): typeof NO_DISCOUNTS {
    const isOpen = (feature: FeatureId) => ActionOpenMrg.ins.isOpen(feature);
    const isRunning = (type: ActivityType) => ActivityMrg.ins.isOpen(type);
    if (!isOpen(FeatureId.Discounts)) return NO_DISCOUNTS;
    return {
      card: isOpen(FeatureId.MonthCard) && this.cards.some(card => card.hasTodayReward()),
      token: isRunning(ActivityType.BattlePass) && isOpen(FeatureId.BattlePass) && hasLevel(token),
      week:
        isRunning(ActivityType.WeekSignin) && isOpen(FeatureId.WeekSignIn) && hasSignin(week, token.group),
      fund: isOpen(FeatureId.Fund) && hasChapter(fund),
    };
  }
}

// Whether a reward waits

function hasDay({ st, days, cday }: FirstPayState): boolean {
  return st === 1 && !days.includes(cday);
}

function hasLevel({ group, lv, pay1, pay2, l1, l2, l3 }: BattlePassState): boolean {
  const levels = PayTokenCfg.ins.getDatasByGroup(group) ?? [];
  return levels.some(
    ({ level }) =>
      level <= lv &&
      (!l1.includes(level) || (pay1 === 1 && !l2.includes(level)) || (pay2 === 1 && !l3.includes(level))),
  );
}

function hasSignin({ day: today, pay, l1, l2 }: WeekSignState, group: number): boolean {
  const days = PayWeekCfg.ins.getDatasByGroup(group) ?? [];
  return days.some(({ day }) => day <= today && (!l1.includes(day) || (pay === 1 && !l2.includes(day))));
}

function hasChapter({ pay, l1, l2 }: FundState): boolean {
  const current = PlayerMrg.ins.chapter.id;
  return PayFundCfg.ins.list.some(
    ({ chapter }) => chapter < current && (!l1.includes(chapter) || (pay === 1 && !l2.includes(chapter))),
  );
}
