/*
 * Sells gift packs and specials of the day, and gives rewards for recharging. Purchases are
 * counted by id and checked against a limit; a new day or week removes the counts. Payments raise
 * two amounts, one for the current day of the daily series and one for the total. Specials reach
 * the role either by a direct request or through a paid order, and both ways end in the same step.
 * After each change the whole state concerned is pushed to the client.
 */
import { Command } from '#core/Net/Command';
import { DaySpecialOfferCfg } from '#game/Config/DaySpecialOfferCfg';
import { GreatGiftCfg } from '#game/Config/GreatGiftCfg';
import { GiftCost } from '#game/Config/Ids/GiftCost';
import { GiftPeriod } from '#game/Config/Ids/GiftPeriod';
import { PayDayGiftCfg } from '#game/Config/PayDayGiftCfg';
import { PayGiftCfg } from '#game/Config/PayGiftCfg';
import type { Bought } from '#game/Protocol/Store';
import type { DaySpecialState, GreatGiftState, PayDayGiftState, PayGiftState } from '#game/Protocol/Welfare';
import type { Call } from '../../world/Call';
import type { Feature } from '../../world/Feature';
import { refuse, refuseValue } from '../../world/Refusal';
import type { Role } from '../../world/Role';
import { read } from '../../world/read';
import type { World } from '../../world/World';

interface Welfare {
  /** Purchases of the gift packs in their day or week, and of the specials today. */
  packs: Record<number, number>;
  specials: Record<number, number>;
  /**
   * Its amount covers one day only, while that of allRecharge keeps growing.
   */
  dailyRecharge: PayDayGiftState;
  allRecharge: PayGiftState;
}

declare module '../../world/Role' {
  interface Role {
    welfare: Welfare;
  }
}

/** Days that are left for the gifts of the daily recharge. */
const DAILY_RECHARGE_DAYS = 14;

/** Gift packs, specials of the day, and the gifts for recharging, each day and in all. */
export const welfare: Feature = {
  parts: {
    welfare: (_role, world) => ({
      packs: {},
      specials: {},
      dailyRecharge: newDailyRecharge(world),
      allRecharge: { am: 0, ids: [] },
    }),
  },

  login: (role, world) => ({
    data: {
      greatGift: packState(role, world),
      daySp: specialState(role, world),
      payDayGift: role.welfare.dailyRecharge,
      payGift: role.welfare.allRecharge,
    },
  }),

  newDay({ welfare, day }, world) {
    const isNewWeek = world.clock.isNewWeek(day);
    for (const { id, type } of GreatGiftCfg.ins.list) {
      // Packs of the day are cleared on each new day, the others only with a new week. A deleted
      // count reads as 0 later.
      if (type === GiftPeriod.Day || isNewWeek) delete welfare.packs[id];
    }
    welfare.specials = {};
    // An expired series is replaced whole, and rewards not yet taken go with it. Otherwise the
    // amount of the day that ended decides whether the series moves on.
    if (welfare.dailyRecharge.expire <= world.clock.now()) welfare.dailyRecharge = newDailyRecharge(world);
    else startRechargeDay(welfare.dailyRecharge);
  },

  tellNewDay(call) {
    tellPacks(call);
    tellSpecials(call);
    tellRecharges(call);
  },

  onDeed(call, deed, amount) {
    if (deed !== 'pay') return;
    call.role.welfare.dailyRecharge.am += amount;
    call.role.welfare.allRecharge.am += amount;
    tellRecharges(call);
  },

  // The limit is checked here, as handOver grants a special without looking at it.
  checkOrder({ welfare }, payId) {
    const offer = DaySpecialOfferCfg.ins.list.find(offer => offer.payId === payId);
    if (offer && (welfare.specials[offer.id] ?? 0) >= offer.limit) refuse('已购买');
  },

  handOver(call, payId) {
    const offer = DaySpecialOfferCfg.ins.list.find(offer => offer.payId === payId);
    // Orders for anything but a special are ignored, since other features hand over their own
    // products.
    if (offer) takeSpecial(call, offer.id);
  },

  commands: {
    [Command.GreatGiftInfoReq]: ({ role, world }) => ({ greatGift: packState(role, world) }),
    [Command.DaySpInfoReq]: ({ role, world }) => ({ daySp: specialState(role, world) }),
    [Command.PayDayGiftInfoReq]: ({ role }) => ({ payDayGift: role.welfare.dailyRecharge }),
    [Command.PayGiftInfoReq]: ({ role }) => ({ payGift: role.welfare.allRecharge }),

    [Command.GreatGiftBuyReq](call, body) {
      const { packs } = call.role.welfare;
      const pack = GreatGiftCfg.ins.getData(read.int(body, 'id')) ?? refuseValue('id');
      const made = packs[pack.id] ?? 0;
      if (made >= pack.limit) refuse('已售罄');
      // Comes before the count and the grant, so that a failure to pay leaves both undone.
      if (pack.costType === GiftCost.Items) call.purse.spend(pack.consume);
      packs[pack.id] = made + 1;
      call.purse.grant(pack.payItem);
      tellPacks(call);
      return undefined;
    },

    [Command.DaySpBuyReq](call, body) {
      const offer = DaySpecialOfferCfg.ins.getData(read.int(body, 'id'));
      // Only offers with a payId of 0 can be taken directly; the others need an order. An unknown
      // id gives undefined here and is refused too.
      if (offer?.payId !== 0) return refuseValue('id');
      if ((call.role.welfare.specials[offer.id] ?? 0) >= offer.limit) refuse('已领取');
      takeSpecial(call, offer.id);
      return undefined;
    },

    [Command.PayDayGiftAwardReq](call, body) {
      const { welfare } = call.role;
      const row = PayDayGiftCfg.ins.getData(read.int(body, 'id')) ?? refuseValue('id');
      const { dailyRecharge: state } = welfare;
      const today = row.type === 1 ? state.day1 : state.day2;
      // Past days need no look at the amount, because the series moves on only from a day that was
      // reached. On day 3 with 30 paid, the rows of days 1 and 2 are open, and those of day 3 up
      // to an amount of 30.
      const isReached = row.day < today || (row.day === today && row.amount <= state.am);
      if (!isReached || state.ids.includes(row.id)) refuse('奖励不可领取');
      state.ids.push(row.id);
      call.purse.grant([...row.payItem1, ...row.payItem2]);
      // When everything has been taken, it starts again at once.
      const isDone = PayDayGiftCfg.ins.list.every(({ id }) => state.ids.includes(id));
      // From here on `state` is the old series. The push below reads the role again and so sends
      // the new one.
      if (isDone) welfare.dailyRecharge = newDailyRecharge(call.world);
      tellRecharges(call);
      return undefined;
    },

    [Command.PayGiftAwardReq](call, body) {
      const { allRecharge: state } = call.role.welfare;
      const row = PayGiftCfg.ins.getData(read.int(body, 'id')) ?? refuseValue('id');
      // The total is not used up by a reward, so one payment can open several rows.
      if (row.amount > state.am || state.ids.includes(row.id)) refuse('奖励不可领取');
      state.ids.push(row.id);
      call.purse.grant(row.item);
      tellRecharges(call);
      return undefined;
    },
  },
};

// --- Packs and specials --------------------------------------------------------------------------------------

/** All of them are listed, so that the client forgets the purchases of the period before. */
function packState({ welfare }: Role, { clock }: World): GreatGiftState {
  // Every pack lands in exactly one of the two lists: whatever is not a pack of the day counts as
  // weekly.
  const counted = (isDaily: boolean): Bought[] =>
    GreatGiftCfg.ins.list
      .filter(({ type }) => (type === GiftPeriod.Day) === isDaily)
      .map(({ id }) => ({ id, c: welfare.packs[id] ?? 0 }));
  return { dl: counted(true), wl: counted(false), ed: clock.midnight(), ew: clock.weekEnd() };
}

function specialState({ welfare }: Role, { clock }: World): DaySpecialState {
  const dl = DaySpecialOfferCfg.ins.list.map(({ id }) => ({ id, c: welfare.specials[id] ?? 0 }));
  return { dl, ed: clock.midnight() };
}

/**
 * Counts the purchase and grants the items. The limit must have been checked before.
 */
function takeSpecial(call: Call, id: number): void {
  const { specials } = call.role.welfare;
  specials[id] = (specials[id] ?? 0) + 1;
  call.purse.grant(DaySpecialOfferCfg.ins.getData(id)!.payItem);
  tellSpecials(call);
}

function tellPacks(call: Call): void {
  call.push(Command.GreatGiftInfoResp, { greatGift: packState(call.role, call.world) });
}

function tellSpecials(call: Call): void {
  call.push(Command.DaySpInfoResp, { daySp: specialState(call.role, call.world) });
}

// --- Gifts for recharging ------------------------------------------------------------------------------------

function newDailyRecharge({ clock }: World): PayDayGiftState {
  // Both series begin at day 1, and share the amount, the taken ids and the expiry.
  return { day1: 1, day2: 1, am: 0, ids: [], expire: clock.midnight(clock.now(), DAILY_RECHARGE_DAYS) };
}

/** A series continues when enough has been paid on a day; otherwise it waits. */
function startRechargeDay(state: PayDayGiftState): void {
  // A day without a row counts as not reached. After its last day a series therefore stops one
  // number higher, which leaves all its rows in the past and open to be taken.
  const isReached = (series: number, today: number) => {
    const rows = PayDayGiftCfg.ins.getDatasByType(series)!;
    const row = rows.find(({ day }) => day === today);
    return row !== undefined && row.amount <= state.am;
  };
  // The two series move separately: if their rows ask for 6 and 30 and 10 was paid, the first goes
  // on and the second stays.
  if (isReached(1, state.day1)) state.day1++;
  if (isReached(2, state.day2)) state.day2++;
  // Cleared last, since both checks above need the amount of the day that ended.
  state.am = 0;
}

function tellRecharges(call: Call): void {
  const { dailyRecharge, allRecharge } = call.role.welfare;
  call.push(Command.PayDayGiftInfoReq, { payDayGift: dailyRecharge });
  call.push(Command.PayGiftInfoReq, { payGift: allRecharge });
}
