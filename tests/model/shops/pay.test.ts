import { beforeEach, expect, test, vi } from 'vitest';
import { GlobalEvent } from '#core/Base/GlobalEvent';
import { GlobalEventMrg } from '#core/Base/GlobalEventMrg';
import { TimeMrg } from '#core/Manager/TimeMrg';
import { Command } from '#core/Net/Command';
import { GameSDK } from '#core/Sdks/GameSDK';
import { stages } from '#engine/Base/Steps';
import { ChapterCfg } from '#game/Config/ChapterCfg';
import { FeatureId } from '#game/Config/Ids/FeatureId';
import { ActionOpenMrg } from '#game/Manager/ActionOpenMrg';
import { ActivityMrg } from '#game/Manager/ActivityMrg';
import { MrgEvent } from '#game/Manager/Event/MrgEvent';
import { PayMrg } from '#game/Manager/PayMrg';
import { PlayerMrg } from '#game/Manager/PlayerMrg';
import type { PayState } from '#game/Protocol/Pay';
import { TestModel } from '#kit/model';

const model = new TestModel({
  chapter: [1, 2, 3, 4, 5].map(id => ({ id, type: 1 })),
  constant: [1, 2, 7, 8, 9, 18, 21, 24, 27].map(id => ({ id, values: [0, 0, 0, 0] })),
  activity: [
    { id: 1, type: 1 },
    { id: 2, type: 2 },
  ],
  pay: [
    { id: 1, payId: 2001, type: 2, subType: 1 },
    { id: 2, payId: 2002, type: 2, subType: 2 },
    { id: 3, payId: 2003, type: 2, subType: 3 },
    { id: 4, payId: 1001, type: 1 },
  ],
  payCard: [1, 2, 3].map(id => ({ id, day: 30 })),
  payToken: [1, 2, 3].map(level => ({ id: level, group: 1, level })),
  payWeek: [1, 2, 3].map(day => ({ id: day, group: 1, day })),
  payFund: [2, 4].map(chapter => ({ id: chapter, chapter })),
});
stages.game.add({ step: dt => TimeMrg.update(dt) });
const pay = PayMrg.ins;

/** Nothing was bought, and everything that is free was taken. */
const state = (changes: Partial<PayState> = {}): PayState => ({
  limitPack: 0,
  first: { st: 0, days: [], cday: 1 },
  total: 0,
  token: { group: 1, lv: 2, exp: 0, texp: 0, pay1: 0, pay2: 0, l1: [1, 2], l2: [], l3: [] },
  week: { day: 2, pay: 0, l1: [1, 2], l2: [] },
  fund: { pay: 0, l1: [2], l2: [] },
  first_gold_ids: [],
  card: [],
  ...changes,
});
const card = (id: number, cday: number, rday = cday) => ({ id, st: 1, cday, rday });

let closed: number[] = [];

beforeEach(() => {
  closed = [];
  vi.spyOn(ActionOpenMrg.ins, 'isOpen').mockImplementation(id => !closed.includes(id));
  vi.spyOn(PlayerMrg.ins, 'chapter', 'get').mockReturnValue(ChapterCfg.ins.getData(4)!);
  ActivityMrg.ins.init([
    { id: 1, et: 0 },
    { id: 2, et: 0 },
  ]);
  pay.init(state());
});

test('a card that runs is not sold again, and one that has run out is', () => {
  const order = (payId: number) => {
    pay.confirmPay(payId);
    return model.takeRequests().length;
  };
  pay.setData(state({ card: [card(1, 1), card(2, 30), card(3, 1)] }));
  expect([order(2001), order(2002), order(2003), order(9999)]).toEqual([0, 0, 1, 0]);
  expect(model.takeTexts()).toEqual(['免广告卡已存在', '月卡还没有结束']);
  pay.setData(state({ card: [card(2, 31)] }));
  expect(order(2002)).toBe(1);
});

test('an order goes to the platform as the server has opened it', () => {
  const platform = vi.spyOn(GameSDK, 'pay').mockImplementation(() => {});
  pay.pay(1001, '12,7,3');
  expect(model.takeRequests()).toEqual([[Command.PayReq, { pay_id: 1001, ext: '12,7,3' }]]);
  const order = { pay_id: 1001, order_id: 'a', pay_name: 'b', amount: 6, ext_info: 'c' };
  model.tell(Command.PayResp, order);
  expect(platform.mock.calls).toEqual([[order]]);
});

test('the gift of a card comes once for each of its days', () => {
  const take = (cday: number, rday: number) => {
    pay.setData(state({ card: [card(2, cday, rday)] }));
    pay.giveCardDailyReward(2);
    return [pay.cardReddot, model.takeRequests().length];
  };
  expect([take(3, 3), take(4, 3), take(31, 30)]).toEqual([
    [false, 0],
    [true, 1],
    [false, 0],
  ]);
});

test.each<[string, Partial<PayState>, (keyof PayMrg)[]]>([
  ['nothing', {}, []],
  ['a state that lacks the first recharge', { first: undefined, fund: { pay: 1, l1: [], l2: [] } }, []],
  ['a day after the first recharge', { first: { st: 1, days: [1], cday: 2 } }, ['firstReddot']],
  [
    'a level on a track that was bought',
    { token: { ...state().token, pay1: 1, l2: [1] } },
    ['tokenReddot', 'redDotState'],
  ],
  ['a level that is not reached', { token: { ...state().token, lv: 2, l1: [1, 2], pay2: 0 } }, []],
  ['a day to sign in', { week: { ...state().week, day: 3 } }, ['weekReddot', 'redDotState']],
  [
    'a chapter of the fund that was passed',
    { fund: { pay: 1, l1: [2], l2: [] } },
    ['fundReddot', 'redDotState'],
  ],
  ['the chapter that is being played', { fund: { pay: 1, l1: [2], l2: [2] } }, []],
])('%s lights its red dots', (_what, changes, lit) => {
  const dots = [
    'firstReddot',
    'cardReddot',
    'tokenReddot',
    'weekReddot',
    'fundReddot',
    'redDotState',
  ] as const;
  pay.setData(state(changes));
  expect(dots.filter(dot => pay[dot])).toEqual(lit);
  closed = [FeatureId.Discounts];
  pay.checkRedDot();
  expect(dots.filter(dot => pay[dot])).toEqual(lit.filter(dot => dot === 'firstReddot'));
});

test('the battle pass loses its red dot with its event', () => {
  pay.setData(state({ token: { ...state().token, l1: [] } }));
  expect(pay.tokenReddot).toBe(true);
  model.tell(Command.ActivityInfoChangeResp, { sl: [{ id: 2, et: 0 }], el: [1] });
  expect(pay.tokenReddot).toBe(false);
});

test('the limited pack ends by itself, also one that comes after the login', () => {
  expect(pay.limitPackTime).toBe(-1);
  const end = TimeMrg.serverTime + 5000;
  model.tell(Command.PayInfoResp, { pay: state({ limitPack: end }) });
  const told = vi.fn();
  pay.on(MrgEvent.RedDotStateChange, told);
  model.game.run(4);
  expect([pay.limitPackTime, told.mock.calls.length]).toEqual([end, 0]);
  model.game.run(2.1);
  expect([pay.limitPackTime, told.mock.calls.length]).toEqual([-1, 1]);
});

test('parts of the state change by themselves, and what is not told stays', () => {
  const body = { fund: { pay: 1, l1: [2], l2: [2] } };
  const told = vi.fn();
  pay.on(MrgEvent.PayChange, told);
  pay.setData(
    state({
      salePack: [
        { id: 2, c: 1 },
        { id: 1, c: 0 },
      ],
    }),
  );
  model.tell(Command.PayFundRewardResp, body);
  expect([pay.fund, pay.token?.lv, told.mock.calls]).toEqual([body.fund, 2, [[body]]]);
  model.tell(Command.PayInfoResp, { pay: state() });
  expect(pay.salePack?.map(({ id }) => id)).toEqual([1, 2]);
});

test('a new day asks for the state once, a little later', () => {
  pay.init(state());
  GlobalEventMrg.emit(GlobalEvent.NewDay);
  model.game.run(0.2);
  expect(model.takeRequests()).toEqual([]);
  model.game.run(2);
  expect(model.takeRequests()).toEqual([[Command.PayInfoReq, {}]]);
});
