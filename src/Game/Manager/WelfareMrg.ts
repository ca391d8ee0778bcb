import { AbsObject } from '#core/Base/AbsObject';
import { GlobalEvent } from '#core/Base/GlobalEvent';
import { GlobalEventMrg } from '#core/Base/GlobalEventMrg';
import { Command } from '#core/Net/Command';
import { GameClient } from '#core/Net/GameClient';
import type { Replies } from '#core/Net/Protocol';
import { DaySpecialOfferCfg } from '../Config/DaySpecialOfferCfg';
import { GreatGiftCfg } from '../Config/GreatGiftCfg';
import { FeatureId } from '../Config/Ids/FeatureId';
import { GiftCost } from '../Config/Ids/GiftCost';
import { GiftPeriod } from '../Config/Ids/GiftPeriod';
import type { GreatGiftData } from '../Config/Item/GreatGiftData';
import type { PayDayGiftData } from '../Config/Item/PayDayGiftData';
import { PayDayGiftCfg } from '../Config/PayDayGiftCfg';
import { PayGiftCfg } from '../Config/PayGiftCfg';
import type { LoginMoreData } from '../Protocol/Login';
import type { Bought } from '../Protocol/Store';
import type { DaySpecialState, GreatGiftState, PayDayGiftState, PayGiftState } from '../Protocol/Welfare';
import { ActionOpenMrg } from './ActionOpenMrg';
import { MrgEvent } from './Event/MrgEvent';
import { PlayerMrg } from './PlayerMrg';

/** The two series of gifts for recharging each day. */
const SERIES = [1, 2];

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

  // Requests by the screens of the offers, which are only sent if the data is outdated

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

  // How far the player is

  /** How often a pack was bought in its day or week. */
  getGreatGiftTimes({ id, type }: GreatGiftData): number {
    const { dl = [], wl = [] } = this.greatGift ?? {};
    return countOf(id, type === GiftPeriod.Day ? dl : wl);
  }

  /** How often an offer was taken today. */
  getDaySpecialTimes(id: number): number {
    return countOf(id, this.daySpecialOffer?.dl ?? []);
  }

  /** The day that a series of gifts for recharging has come to. */
  getPayDay(series: number): number {
    const { day1 = 0, day2 = 0 } = this.payDayGift ?? {};
    return series === 1 ? day1 : day2;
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

  // Packets of the server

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

  /** Whether a pack of that period can be had for nothing. */
  hasGreatGift(period: GiftPeriod): boolean {
    const packs = GreatGiftCfg.ins.getDatasByType(period) ?? [];
    return packs.some(pack => pack.costType !== GiftCost.Items && this.getGreatGiftTimes(pack) < pack.limit);
  }

  private hasDaySpecial(): boolean {
    return DaySpecialOfferCfg.ins.list.some(
      ({ id, payId, limit }) => payId === 0 && this.getDaySpecialTimes(id) < limit,
    );
  }

  /** Whether a gift of that series waits. */
  hasPayDayGift(series: number): boolean {
    if (!this.payDayGift) return false;
    const { am, ids } = this.payDayGift;
    const today = this.getPayDay(series);
    const gifts = PayDayGiftCfg.ins.getDatasByType(series) ?? [];
    const isReached = ({ day, amount }: PayDayGiftData) => day < today || (day === today && amount <= am);
    return gifts.some(gift => isReached(gift) && !ids.includes(gift.id));
  }

  private hasPayGift(): boolean {
    if (!this.payGift) return false;
    const { am, ids } = this.payGift;
    return PayGiftCfg.ins.list.some(({ id, amount }) => amount <= am && !ids.includes(id));
  }

  checkRedDot(): void {
    const isOpen = (feature: FeatureId) => ActionOpenMrg.ins.isOpen(feature);
    this.redDots =
      this.greatGift && isOpen(FeatureId.Welfare)
        ? {
            great:
              isOpen(FeatureId.GiftPacks) &&
              [GiftPeriod.Day, GiftPeriod.Week].some(period => this.hasGreatGift(period)),
            daySpecial: isOpen(FeatureId.DailyOffers) && this.hasDaySpecial(),
            payDay: isOpen(FeatureId.DailyRecharge) && SERIES.some(series => this.hasPayDayGift(series)),
            pay: isOpen(FeatureId.TotalRecharge) && this.hasPayGift(),
          }
        : NO_RED_DOTS;
    this.emit(MrgEvent.RedDotStateChange);
  }
}

function countOf(id: number, list: readonly Bought[]): number {
  return list.find(entry => entry.id === id)?.c ?? 0;
}
