import { beforeEach, expect, test, vi } from 'vitest';
import { GlobalEvent } from '#core/Base/GlobalEvent';
import { GlobalEventMrg } from '#core/Base/GlobalEventMrg';
import { Command } from '#core/Net/Command';
import { FeatureId } from '#game/Config/Ids/FeatureId';
import { ActionOpenMrg } from '#game/Manager/ActionOpenMrg';
import { MrgEvent } from '#game/Manager/Event/MrgEvent';
import { WelfareMrg } from '#game/Manager/WelfareMrg';
import type { LoginMoreData } from '#game/Protocol/Login';
import { TestModel } from '#kit/model';

const model = new TestModel({
  chapter: [{ id: 1, type: 1 }],
  constant: [1, 2, 7, 8, 9, 18, 21, 24, 27].map(id => ({ id, values: [0, 0, 0, 0] })),
  greatGift: [
    { id: 1, type: 1, costType: 0, limit: 1 },
    { id: 2, type: 1, costType: 1, limit: 1 },
    { id: 3, type: 2, costType: 2, limit: 2 },
  ],
  daySpecialOffer: [
    { id: 1, payId: 0, limit: 1 },
    { id: 2, payId: 7001, limit: 1 },
  ],
  payDayGift: [
    { id: 11, type: 1, day: 1, amount: 6 },
    { id: 21, type: 2, day: 2, amount: 6 },
  ],
  payGift: [{ id: 1, amount: 30 }],
});
const welfare = WelfareMrg.ins;

/** Everything was taken. */
const taken = {
  greatGift: { dl: [{ id: 1, c: 1 }], wl: [{ id: 3, c: 2 }], ed: 0, ew: 0 },
  daySp: { dl: [{ id: 1, c: 1 }], ed: 0 },
  payDayGift: { day1: 1, day2: 1, am: 6, ids: [11], expire: 0 },
  payGift: { am: 29, ids: [] },
};

let closed: number[] = [];

beforeEach(() => {
  closed = [];
  vi.spyOn(ActionOpenMrg.ins, 'isOpen').mockImplementation(id => !closed.includes(id));
});

test.each<[string, Partial<LoginMoreData>, (keyof WelfareMrg)[]]>([
  ['what was taken', {}, []],
  ['a free pack of the day', { greatGift: { ...taken.greatGift, dl: [] } }, ['greatReddot']],
  ['a video pack of the week', { greatGift: { ...taken.greatGift, wl: [{ id: 3, c: 1 }] } }, ['greatReddot']],
  ['the free special', { daySp: { dl: [], ed: 0 } }, ['daySpecialReddot']],
  ['a day of the first series', { payDayGift: { ...taken.payDayGift, ids: [] } }, ['payDayReddot']],
  ['a day of the second series', { payDayGift: { ...taken.payDayGift, day2: 2 } }, ['payDayReddot']],
  ['a gift of yesterday', { payDayGift: { ...taken.payDayGift, day1: 2, am: 0, ids: [] } }, ['payDayReddot']],
  ['enough recharges in all', { payGift: { am: 30, ids: [] } }, ['payReddot']],
])('%s: only what can be had for nothing is lit', (_what, changes, lit) => {
  const dots = ['greatReddot', 'daySpecialReddot', 'payDayReddot', 'payReddot'] as const;
  welfare.init({ ...taken, ...changes } as LoginMoreData);
  expect(dots.filter(dot => welfare[dot])).toEqual(lit);
  expect(welfare.redDotState).toBe(lit.length > 0);
  closed = [FeatureId.Welfare];
  welfare.checkRedDot();
  expect(welfare.redDotState).toBe(false);
});

test('after midnight each offer is asked for until its own state has come', () => {
  const ask = () => {
    welfare.refreshGreatGif();
    welfare.refreshDaySpecialOffer();
    welfare.refreshPayDayGift();
    welfare.refreshPayGift();
    return model.takeRequests().map(([command]) => command);
  };
  expect(ask()).toEqual([]);
  GlobalEventMrg.emit(GlobalEvent.NewDay);
  const told = vi.fn();
  welfare.on(MrgEvent.PayGiftChange, told);
  model.tell(Command.PayGiftInfoReq, { payGift: { am: 1, ids: [] } });
  expect([welfare.payGift?.am, told.mock.calls.length]).toEqual([1, 1]);
  expect(ask()).toEqual([Command.GreatGiftInfoReq, Command.DaySpInfoReq, Command.PayDayGiftInfoReq]);
  model.tell(Command.GreatGiftInfoResp, { greatGift: taken.greatGift });
  model.tell(Command.DaySpInfoResp, { daySp: taken.daySp });
  expect(ask()).toEqual([Command.PayDayGiftInfoReq]);
});
