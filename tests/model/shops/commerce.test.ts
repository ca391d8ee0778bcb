import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { Command } from '#core/Net/Command';
import { GameClient } from '#core/Net/GameClient';
import { ConstantCfg } from '#game/Config/ConstantCfg';
import { ChapterType } from '#game/Config/Ids/ChapterType';
import { Constant } from '#game/Config/Ids/Constant';
import { ItemId } from '#game/Config/Ids/ItemId';
import { LotteryCfg } from '#game/Config/LotteryCfg';
import { PayLimitPackCfg } from '#game/Config/PayLimitPackCfg';
import { PayTokenCfg } from '#game/Config/PayTokenCfg';
import { ShopCfg } from '#game/Config/ShopCfg';
import type { FuncShopInfo } from '#game/Info/FuncShopInfo';
import type { StoreInfo } from '#game/Info/StoreInfo';
import { BagMrg } from '#game/Manager/BagMrg';
import { CarnivalMrg } from '#game/Manager/CarnivalMrg';
import { MrgEvent } from '#game/Manager/Event/MrgEvent';
import { OnlineRewardMrg } from '#game/Manager/OnlineRewardMrg';
import { PatrolMrg } from '#game/Manager/PatrolMrg';
import { PayMrg } from '#game/Manager/PayMrg';
import { SignInMrg } from '#game/Manager/SignInMrg';
import { StoreMrg } from '#game/Manager/StoreMrg';
import { WelfareMrg } from '#game/Manager/WelfareMrg';
import { toldTips } from '#kit/reading/told';
import { TestWorld } from '#kit/world';
import { store as storeOnServer } from '../../../server/features/shops/store';
import { expectAgreement } from '../../player/agreement';

const MINUTE = 60_000;
const DAY = 24 * 60 * MINUTE;

const store = () => StoreMrg.ins;
const pay = () => PayMrg.ins;
const welfare = () => WelfareMrg.ins;
const count = (id: number) => BagMrg.ins.getCount(id);

let world: TestWorld;
const texts = toldTips();

beforeAll(async () => {
  world = await TestWorld.open();
  await world.order('chapter 8');
  await world.order('power 1000');
  await world.give([
    [ItemId.Gold, 1_000_000],
    [ItemId.Diamond, 100_000],
    [ItemId.Jade, 100_000],
  ]);
});

afterAll(() => world.close());

/** Does something like a screen, and returns whether the manager and the server allowed it. */
async function act(action: () => void): Promise<boolean> {
  const refusals = texts.length;
  action();
  await world.settle();
  expectAgreement(world);
  return texts.length === refusals;
}

test('goods of the store are sold for their price until they are used up', async () => {
  const find = (id: number) => [...store().type1, ...store().type3].find(good => good.id === id)!;
  const buy = (good: StoreInfo) => {
    const forNothing = good.count > good.limitNum ? 0 : 3;
    return act(() => store().buy(good, good.priceType === 3 ? forNothing : good.priceType));
  };
  for (const { id, itemId, itemCount, priceType, price } of [...store().type1, ...store().type3]) {
    const left = find(id).count;
    const before = [count(itemId), count(priceType)];
    expect([await buy(find(id)), find(id).count]).toEqual([true, left - 1]);
    expect(count(itemId)).toBe(before[0] + itemCount);
    if (priceType !== 3) expect(count(priceType)).toBe(before[1] - price);
    while (find(id).count > 0) await buy(find(id));
    expect(await buy(find(id))).toBe(false);
  }
});

test('the goods of the day are drawn anew so often', async () => {
  const refresh = () => act(() => store().refreshDayStore(false));
  for (let left = ConstantCfg.ins.getValue(Constant.StoreRefreshes); left > 0; left--) {
    expect([store().refreshCount, await refresh()]).toEqual([left, true]);
  }
  expect([store().refreshCount, await refresh()]).toEqual([0, false]);
  expect(store().type1.every(good => good.count > 0)).toBe(true);
});

test('the goods of the day wait until what they are for has opened', () => {
  const role = structuredClone(world.role);
  role.progress.types.find(({ t }) => t === ChapterType.Main)!.sid = 2;
  const drawn = new Set<number>();
  for (let day = 0; day < 50; day++) {
    storeOnServer.newDay!(role, world.server.world);
    for (const { id } of role.store.t1) drawn.add(ShopCfg.ins.getData(id)!.itemId);
  }
  expect(drawn).toContain(ItemId.KingScroll);
  const early = [ItemId.Whetstone, ItemId.Stardust, ItemId.PetCookie, ItemId.ForgeStone];
  expect(early.filter(item => drawn.has(item))).toEqual([]);
});

test('the function shops know the lower price, the limit and the lock', async () => {
  const goods = store().getFuncShopDatas(1)!;
  const good = goods.find(good => good.discountLimit === 1 && good.limitNum === 2)!;
  const jade = count(ItemId.Jade);
  const buy = (good: FuncShopInfo, num: number) => act(() => store().funcShopBuy(good, num));
  expect([await buy(good, 3), await buy(good, 2), await buy(good, 1)]).toEqual([false, true, false]);
  expect(count(ItemId.Jade)).toBe(jade - good.discountPrice - good.price);
  expect(await buy(goods.find(({ limit }) => limit > 5)!, 1)).toBe(false);
});

test('the pack of a chapter is sold once, after the chapter', async () => {
  const buy = (chapter: number) => act(() => store().buyChapterGift(chapter));
  expect([await buy(1), await buy(1), await buy(8)]).toEqual([true, false, false]);
  expect(store().getChapterGiftInfo(1)).toEqual({ chapter: 1, c: 1 });
});

test('recruits take tickets, then diamonds, and bring points for the carnival', async () => {
  const carnival = CarnivalMrg.ins;
  const draw = (t: number, times: number) => act(() => store().lotteryByTypeAndTimes(1, t, times));
  await world.give([[ItemId.RecruitTicket, 12]]);
  while (count(ItemId.RecruitTicket) > 12) await draw(1, 1);
  const { am } = carnival.data!;
  const diamonds = count(ItemId.Diamond);
  expect([await draw(1, 10), count(ItemId.RecruitTicket), count(ItemId.Diamond)]).toEqual([
    true,
    2,
    diamonds,
  ]);
  const [, price] = ConstantCfg.ins.getValues(Constant.RecruitTicket)!;
  expect([await draw(1, 10), count(ItemId.RecruitTicket), count(ItemId.Diamond)]).toEqual([
    true,
    0,
    diamonds - 8 * price,
  ]);
  expect(store().lottery[0].lv).toBe(2);

  const { dayLimit } = LotteryCfg.ins.getAdsDataByType(1)!;
  for (let left = dayLimit; left > 0; left--) expect(await draw(2, 1)).toBe(true);
  expect([await draw(2, 1), await draw(1, 5)]).toEqual([false, false]);
  expect(carnival.data!.am).toBe(am + (20 + dayLimit) * ConstantCfg.ins.getValue(Constant.CarnivalPoints));

  while (carnival.data!.round === 1) {
    if (!carnival.redDotState) await draw(1, 10);
    await act(() => carnival.receiveReward());
    await act(() => carnival.receiveRoundReward());
  }
  expect(carnival.data).toMatchObject({ round: 2, rwIds: [], roundRw: 0 });
});

test('boxes are opened as they are given', async () => {
  const before = JSON.stringify(world.role.belongings);
  await world.give([[ItemId.BossBox, 3]]);
  expect([count(ItemId.BossBox), JSON.stringify(world.role.belongings) === before]).toEqual([0, false]);
});

/** Orders a product and waits until it is paid. */
async function buy(payId: number, choice = ''): Promise<boolean> {
  const isOrdered = await act(() => pay().pay(payId, choice));
  await world.pass(1500);
  expectAgreement(world);
  return isOrdered;
}

const anyOfEach = () =>
  PayLimitPackCfg.ins.qualitys.map(quality => PayLimitPackCfg.ins.getDataByQuality(quality)[0].id).join();

test.each<[string, number, () => unknown, (() => string)?]>([
  ['the card without videos', 2001, () => pay().getCard(1)?.isExist()],
  ['the month card', 2002, () => pay().getCard(2)?.isExist()],
  ['the first recharge', 3001, () => pay().isFirstPay()],
  ['the advanced battle pass', 4001, () => pay().token?.pay1 === 1],
  ['the luxury battle pass', 4002, () => pay().token?.pay2 === 1],
  ['the weekly sign-in', 5001, () => pay().week?.pay === 1],
  ['the fund', 6001, () => pay().fund?.pay === 1],
  ['a special of the day', 7001, () => welfare().daySpecialOffer?.dl.some(({ c }) => c === 1)],
  ['a pack of the store', 9001, () => pay().salePack?.[0].c === 1],
  ['the limited pack', 8001, () => pay().limitPackTime === -1, anyOfEach],
])('%s is handed over once', async (_what, payId, isOwned, choose) => {
  expect(isOwned()).toBe(false);
  expect([await buy(payId, choose?.()), isOwned()]).toEqual([true, true]);
  expect(await buy(payId, choose?.())).toBe(false);
});

test('diamonds have a bonus the first time, and an order that is not paid brings nothing', async () => {
  const gain = async () => {
    const before = count(ItemId.Diamond);
    await buy(1001);
    return count(ItemId.Diamond) - before;
  };
  expect([await gain(), await gain()]).toEqual([120, 60]);
  await world.order('unpaid');
  expect(await gain()).toBe(0);
  await world.order('unpaid');
  expect([await act(() => pay().pay(1001)), await act(() => pay().pay(1001))]).toEqual([true, false]);
  await world.pass(1500);
});

test('everything that waits is taken once, and is there again tomorrow', async () => {
  const takes: Record<string, () => void> = {
    card: () => pay().giveCardDailyReward(2),
    first: () => pay().giveFirstDailyReward(),
    week: () => pay().givePayWeekReward(pay().week!.day),
    pack: () => welfare().buyGreatGift(101),
    special: () => welfare().buyDaySpecialOffer(1001),
    recharge: () => welfare().receivePayDayGift(100 + welfare().payDayGift!.day1),
    signIn: () => SignInMrg.ins.signIn(false),
    signInAgain: () => SignInMrg.ins.signIn(true),
    online: () => OnlineRewardMrg.ins.giveReward(1),
    patrol: () => PatrolMrg.ins.receive(),
  };
  /** Those that bring something. */
  const takeAll = async () => {
    const brought: string[] = [];
    for (const [name, take] of Object.entries(takes)) {
      const before = JSON.stringify(world.role.belongings);
      await act(take);
      if (JSON.stringify(world.role.belongings) !== before) brought.push(name);
    }
    return brought;
  };
  /** Both sides count the seconds online. */
  const stay = async (minutes: number) => {
    world.game.run(minutes * 60 + 1);
    await world.settle();
  };
  await stay(5);
  expect(await takeAll()).toEqual(Object.keys(takes));
  expect(await takeAll()).toEqual([]);

  await world.pass(DAY);
  await stay(5);
  // Nothing was recharged today.
  expect(await takeAll()).toEqual(Object.keys(takes).filter(name => name !== 'recharge'));
});

test('tracks pay what is due at once', async () => {
  await act(() => pay().payTokenBuyLevel(3));
  expect(pay().token).toMatchObject({ lv: 4, l1: [], l2: [], l3: [] });
  expect([pay().tokenReddot, pay().fundReddot]).toEqual([true, true]);
  expect(await act(() => pay().givePayTokenReward())).toBe(true);
  expect(await act(() => pay().givePayFundReward())).toBe(true);
  expect(pay().token).toMatchObject({ l1: [1, 2, 3, 4], l2: [1, 2, 3, 4], l3: [1, 2, 3, 4] });
  expect([pay().tokenReddot, pay().fundReddot]).toEqual([false, false]);
  expect(await act(() => pay().givePayTokenReward())).toBe(false);
  expect(await act(() => pay().payTokenBuyLevel(99))).toBe(false);
});

test('stamina that is spent raises the battle pass, up to so much a day', async () => {
  const most = ConstantCfg.ins.getValue(Constant.BattlePassExperience);
  const { lv, exp, texp, group } = pay().token!;
  expect(await act(() => PatrolMrg.ins.freeReceive())).toBe(true);
  expect(pay().token!.texp).toBe(texp + ConstantCfg.ins.getValue(Constant.Patrol, 3));
  world.server.world.happen(world.role, call => call.note('spendPower', 10 * most));
  await world.settle();
  expectAgreement(world);
  const needed = PayTokenCfg.ins.getDataByGroupAndLevel(group, lv)!.power;
  const gained = exp + most - texp;
  expect(pay().token).toMatchObject({
    texp: most,
    lv: lv + Math.floor(gained / needed),
    exp: gained % needed,
  });
});

test('a lost connection loses nothing, and a new week begins on both sides', async () => {
  await world.reconnect();
  expectAgreement(world);
  const told = vi.fn();
  pay().on(MrgEvent.PayChange, told);
  await act(() => GameClient.ins.send(Command.PayInfoReq));
  expect(told).toHaveBeenCalledTimes(1);
  await world.pass(7 * DAY);
  world.game.run(3);
  await world.settle();
  expectAgreement(world);
  expect([pay().week?.pay, pay().token?.pay1, pay().isFirstPay()]).toEqual([0, 1, true]);
  expect(
    store()
      .getFuncShopDatas(1)!
      .every(({ buyTimes }) => buyTimes === 0),
  ).toBe(true);
});
