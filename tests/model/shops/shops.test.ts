import { expect, test, vi } from 'vitest';
import { InfoEvent } from '#core/Info/InfoEvent';
import { Command } from '#core/Net/Command';
import { ChapterCfg } from '#game/Config/ChapterCfg';
import type { FuncShopInfo } from '#game/Info/FuncShopInfo';
import { MrgEvent } from '#game/Manager/Event/MrgEvent';
import { PlayerMrg } from '#game/Manager/PlayerMrg';
import { StoreMrg } from '#game/Manager/StoreMrg';
import type { LoginMoreData } from '#game/Protocol/Login';
import type { LotteryInfo, ShopEntry } from '#game/Protocol/Store';
import { TestModel } from '#kit/model';

const model = new TestModel({
  chapter: [1, 2, 3, 4].map(id => ({ id, type: 1 })),
  constant: [1, 2, 7, 8, 9, 18, 21, 24, 27].map(id => ({ id, values: [3, 0, 0, 0] })),
  shop: [
    { id: 1, priceType: 3, limitNum: 3, free: 1, itemCount: 10, moneyAdd: [0, 50, 80] },
    { id: 2, priceType: 1, limitNum: 0, itemCount: 5 },
  ],
  funcShop: [
    { id: 31, type: 1, limitNum: 5, price: 10, discountPrice: 6, discount: 6, discountLimit: 2 },
    { id: 32, type: 1, limitNum: 5, price: 10, discountPrice: 6, discount: 6 },
    { id: 41, type: 4, limitNum: 1, price: 10 },
  ],
  lottery: [{ id: 1, lotteryType: 1, type: 2, dayLimit: 2 }],
});
const store = StoreMrg.ins;

const entry = (id: number, c: number): ShopEntry => ({ id, c, time: 0 });
const shop = (...t1: ShopEntry[]) => ({ rc: 0, t1, t2: [], t3: [] });
const draws = (count: number): LotteryInfo[] => [{ lt: 1, lv: 1, exp: 0, tdc: { 1: 0, 2: count } }];

function login(funcShop: { id: number; c: number }[] = [], lottery = draws(2)) {
  store.init(shop(), { chapterGift: [], lottery, funcShop } as Partial<LoginMoreData> as LoginMoreData);
}

function reach(id: number): void {
  vi.spyOn(PlayerMrg.ins, 'chapter', 'get').mockReturnValue(ChapterCfg.ins.getData(id)!);
  PlayerMrg.ins.emit(MrgEvent.ChapterChange);
}

test.each([
  [0, 4],
  [1, 3],
  [4, 0],
  [9, 0],
])('a good bought %i times can be bought %i times more, its free claim first', (c, count) => {
  model.tell(Command.ShopInfoResp, { shop: shop(entry(1, c)) });
  expect(store.type1[0].count).toBe(count);
});

test('a good that the tables do not know is left out', () => {
  model.tell(Command.ShopInfoResp, { shop: shop(entry(77, 0), entry(2, 0)) });
  expect(store.type1.map(({ id }) => id)).toEqual([2]);
});

test('later chapters bring more, the last amount for good', () => {
  login();
  reach(1);
  model.tell(Command.ShopInfoResp, { shop: shop(entry(1, 0), entry(2, 0)) });
  const counts = [1, 2, 4].map(id => {
    reach(id);
    return store.type1.map(({ itemCount }) => itemCount);
  });
  expect(counts).toEqual([
    [10, 5],
    [60, 5],
    [90, 5],
  ]);
});

test('refreshes that are used up twice over are none', () => {
  const left = [1, 3, 5].map(rc => {
    model.tell(Command.ShopInfoResp, { shop: { ...shop(), rc } });
    return store.refreshCount;
  });
  expect(left).toEqual([2, 0, 0]);
});

test('screens keep the goods of the function shops over purchases in the store and logins', () => {
  login([{ id: 31, c: 1 }]);
  const [good] = store.getFuncShopDatas(1)!;
  const seen: number[] = [];
  good.on(InfoEvent.Changed, () => seen.push(good.time), seen);
  model.tell(Command.FuncShopBuyResp, { id: 31, c: 3 });
  model.tell(Command.FuncShopBuyResp, { id: 99, c: 3 });
  model.tell(Command.ShopInfoResp, { shop: shop() });
  expect(good.buyTimes).toBe(3);
  login([{ id: 32, c: 1 }]);
  expect(store.getFuncShopDatas(1)![0]).toBe(good);
  expect(seen).toEqual([2, 5]);
  expect(store.getFuncShopDatas(2)).toBeNull();
});

test('the lower price holds for the first purchases, or for all', () => {
  const prices = (good: FuncShopInfo) =>
    [0, 1, 2].map(c => {
      model.tell(Command.FuncShonInfoResp, { funcShop: [{ id: good.id, c }] });
      return good.getCurPrice();
    });
  expect(store.getFuncShopDatas(1)!.map(prices)).toEqual([
    [6, 6, 10],
    [6, 6, 6],
  ]);
});

test('the tab is lit while something is free, and hears of changes only', () => {
  login();
  const tab = { setReddot: vi.fn() };
  store.setBind(tab);
  model.tell(Command.ShopInfoResp, { shop: shop(entry(1, 0)) });
  model.tell(Command.ShopInfoResp, { shop: shop(entry(1, 3)) });
  model.tell(Command.ShopInfoResp, { shop: shop(entry(1, 4)) });
  model.tell(Command.LotteryInfoResp, { lottery: draws(0) });
  // Without a count the draw is not on offer.
  model.tell(Command.LotteryInfoResp, { lottery: [{ ...draws(0)[0], tdc: {} }] });
  expect(tab.setReddot.mock.calls.flat()).toEqual([false, true, false, true, false]);
});

test('the packs of the chapters change with the reply to a purchase', () => {
  login();
  const told = vi.fn();
  store.on(MrgEvent.ChapterGiftChange, told);
  store.buyChapterGift(2);
  model.tell(Command.ChapterGiftBuyResp, { chapterGift: [{ chapter: 2, c: 1 }] });
  model.tell(Command.ChapterGiftBuyResp, { chapterGift: [] });
  expect([store.getChapterGiftInfo(2)?.c, store.getChapterGiftInfo(1), told.mock.calls.length]).toEqual([
    1,
    null,
    1,
  ]);
});
