import { AbsObject } from '#core/Base/AbsObject';
import { GlobalEvent } from '#core/Base/GlobalEvent';
import { GlobalEventMrg } from '#core/Base/GlobalEventMrg';
import { Command } from '#core/Net/Command';
import { GameClient } from '#core/Net/GameClient';
import type { Replies } from '#core/Net/Protocol';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { DaySpecialOfferCfg } from '../Config/DaySpecialOfferCfg';
import { GreatGiftCfg } from '../Config/GreatGiftCfg';
import { FeatureId } from '../Config/Ids/FeatureId';
import { PayDayGiftCfg } from '../Config/PayDayGiftCfg';
import { PayGiftCfg } from '../Config/PayGiftCfg';
import type { LoginMoreData } from '../Protocol/Login';
import type { Bought } from '../Protocol/Store';
import type { DaySpecialState, GreatGiftState, PayDayGiftState, PayGiftState } from '../Protocol/Welfare';
import { ActionOpenMrg } from './ActionOpenMrg';
import { MrgEvent } from './Event/MrgEvent';
import { PlayerMrg } from './PlayerMrg';

/** Packs of the day; the others are of the week. */
const DAY_PACK = 1;
const FOR_ITEMS = 1;

/** The requests that bring an offer's state anew. */
const INFO_REQUESTS = [
  Command.GreatGiftInfoReq,
  Command.DaySpInfoReq,
  Command.PayDayGiftInfoReq,
  Command.PayGiftInfoReq,
] as const;

const NO_RED_DOTS = { great: false, daySpecial: false, payDay: false, pay: false };

/** The welfare offers: gift packs, specials of the day, and the gifts for recharging, today and in all. */
export class WelfareMrg extends AbsObject {
  private static _ins: WelfareMrg | null = null;

  greatGift: GreatGiftState | null = null;
  daySpecialOffer: DaySpecialState | null = null;
  payDayGift: PayDayGiftState | null = null;
  payGift: PayGiftState | null = null;

  /** Offers whose state is of an earlier day. */
  private readonly stale = new Set<Command>();
  private redDots = NO_RED_DOTS;

  static {
    ClassUtils.register('WelfareMrg', this);
  }

  static get ins(): WelfareMrg {
    return (WelfareMrg._ins ??= new WelfareMrg());
  }

  constructor() {
    super();
    GlobalEventMrg.on(GlobalEvent.NewDay, this.onNewDay, this);
    PlayerMrg.ins.on(MrgEvent.ChapterChange, this.checkRedDot, this);
    GameClient.ins.onNetCmd(Command.GreatGiftInfoResp, this.onGreatGift, this);
    GameClient.ins.onNetCmd(Command.DaySpInfoResp, this.onDaySpecialOffer, this);
    GameClient.ins.onNetCmd(Command.PayDayGiftInfoReq, this.onPayDayGift, this);
    GameClient.ins.onNetCmd(Command.PayGiftInfoReq, this.onPayGift, this);
  }

  init({ greatGift, daySp, payDayGift, payGift }: LoginMoreData): void {
    this.greatGift = greatGift;
    this.daySpecialOffer = daySp;
    this.payDayGift = payDayGift;
    this.payGift = payGift;
    this.checkRedDot();
    this.emit(MrgEvent.GreatGiftChange);
    this.emit(MrgEvent.DaySpecialOfferChange);
    this.emit(MrgEvent.PayDayGiftChange);
    this.emit(MrgEvent.PayGiftChange);
  }

  // Each offer's screen asks when it comes up; only what is stale is asked for

  refreshGreatGif(): void {
    this.refresh(Command.GreatGiftInfoReq);
  }

  refreshDaySpecialOffer(): void {
    this.refresh(Command.DaySpInfoReq);
  }

  refreshPayDayGift(): void {
    this.refresh(Command.PayDayGiftInfoReq);
  }

  refreshPayGift(): void {
    this.refresh(Command.PayGiftInfoReq);
  }

  private refresh(request: (typeof INFO_REQUESTS)[number]): void {
    if (this.stale.has(request)) GameClient.ins.send(request);
  }

  private onNewDay(): void {
    for (const request of INFO_REQUESTS) this.stale.add(request);
  }

  // Taking

  /** Takes a pack that is free, costs items, or was earned with a video. */
  buyGreatGift(id: number): void {
    GameClient.ins.send(Command.GreatGiftBuyReq, { id });
  }

  buyDaySpecialOffer(id: number): void {
    GameClient.ins.send(Command.DaySpBuyReq, { id });
  }

  receivePayDayGift(id: number): void {
    GameClient.ins.send(Command.PayDayGiftAwardReq, { id });
  }

  receivePayGift(id: number): void {
    GameClient.ins.send(Command.PayGiftAwardReq, { id });
  }

  // What the server tells

  private onGreatGift({ greatGift }: Replies[Command.GreatGiftInfoResp]): void {
    this.greatGift = greatGift;
    this.onState(Command.GreatGiftInfoReq, MrgEvent.GreatGiftChange);
  }

  private onDaySpecialOffer({ daySp }: Replies[Command.DaySpInfoResp]): void {
    this.daySpecialOffer = daySp;
    this.onState(Command.DaySpInfoReq, MrgEvent.DaySpecialOfferChange);
  }

  private onPayDayGift({ payDayGift }: Replies[Command.PayDayGiftInfoReq]): void {
    this.payDayGift = payDayGift;
    this.onState(Command.PayDayGiftInfoReq, MrgEvent.PayDayGiftChange);
  }

  private onPayGift({ payGift }: Replies[Command.PayGiftInfoReq]): void {
    this.payGift = payGift;
    this.onState(Command.PayGiftInfoReq, MrgEvent.PayGiftChange);
  }

  private onState(request: Command, event: string): void {
    this.stale.delete(request);
    this.checkRedDot();
    this.emit(event);
  }

  // Red dots

  get greatReddot(): boolean {
    return this.redDots.great;
  }

  get daySpecialReddot(): boolean {
    return this.redDots.daySpecial;
  }

  get payDayReddot(): boolean {
    return this.redDots.payDay;
  }

  get payReddot(): boolean {
    return this.redDots.pay;
  }

  get redDotState(): boolean {
    return Object.values(this.redDots).includes(true);
  }

  checkRedDot(): void {
    const isOpen = (feature: FeatureId) => ActionOpenMrg.ins.isOpen(feature);
    this.redDots =
      this.greatGift && isOpen(FeatureId.Welfare)
        ? {
            great: isOpen(FeatureId.GiftPacks) && hasGreatGift(this.greatGift),
            daySpecial: isOpen(FeatureId.DailyOffers) && hasDaySpecial(this.daySpecialOffer),
            payDay: isOpen(FeatureId.DailyRecharge) && hasPayDayGift(this.payDayGift),
            pay: isOpen(FeatureId.TotalRecharge) && hasPayGift(this.payGift),
          }
        : NO_RED_DOTS;
    this.emit(MrgEvent.RedDotStateChange);
  }
}

// Whether something can be taken for nothing

function hasGreatGift({ dl, wl }: GreatGiftState): boolean {
  return GreatGiftCfg.ins.list.some(
    ({ id, type, costType, limit }) =>
      costType !== FOR_ITEMS && countOf(id, type === DAY_PACK ? dl : wl) < limit,
  );
}

function hasDaySpecial(state: DaySpecialState | null): boolean {
  const bought = state?.dl ?? [];
  return DaySpecialOfferCfg.ins.list.some(
    ({ id, payId, limit }) => payId === 0 && countOf(id, bought) < limit,
  );
}

function hasPayDayGift(state: PayDayGiftState | null): boolean {
  if (!state) return false;
  const { day1, day2, am, ids } = state;
  const reached: Readonly<Record<number, number>> = { 1: day1, 2: day2 };
  return PayDayGiftCfg.ins.list.some(
    ({ id, type, day, amount }) => day <= (reached[type] ?? 0) && amount <= am && !ids.includes(id),
  );
}

function hasPayGift(state: PayGiftState | null): boolean {
  if (!state) return false;
  return PayGiftCfg.ins.list.some(({ id, amount }) => amount <= state.am && !state.ids.includes(id));
}

function countOf(id: number, list: readonly Bought[]): number {
  return list.find(entry => entry.id === id)?.c ?? 0;
}
