import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { UIMrg } from '#core/Manager/UIMrg';
import { GameClient } from '#core/Net/GameClient';
import { GameSDK } from '#core/Sdks/GameSDK';
import { ItemId } from '#game/Config/Ids/ItemId';
import { BagMrg } from '#game/Manager/BagMrg';
import { StoreMrg } from '#game/Manager/StoreMrg';
import '#game/modules';
import { StorePanel } from '#game/Module/Store/StorePanel';
import { toldTips } from '#kit/reading/told';
import { wordsOf } from '#kit/reading/words';
import { clearScreen } from '#kit/showSample';
import { tap } from '#kit/visit/tap';
import { Visit } from '#kit/visit/Visit';
import { TestWorld } from '#kit/world';

const GENERAL = 'general/scrollView/view/content';
const PACKS = 'salepack/scrollView/view/content';
const DAYS = 'root/layout';

let world: TestWorld;
let visit: Visit;
const said = toldTips();

beforeAll(async () => {
  world = await TestWorld.open();
  visit = new Visit(world);
  await world.order('chapter 3');
  await world.settle();
  clearScreen();
});

beforeEach(() => {
  clearScreen();
});

afterAll(() => world.close());

const part = (path: string) => visit.node('StorePanel', path);
const good = (section: string, index: number) => part(`${GENERAL}/${section}/goods`).children[index];
const has = (item: ItemId) => BagMrg.ins.getCount(item);

/** Enters the store at one of its sections. */
async function enter(
  scroll: 'scrollToTop' | 'scrollToChapter' | 'scrollToDay' | 'scrollToGold' | 'scrollToBottom',
) {
  await visit.show('StorePanel');
  StorePanel[scroll]();
  await visit.see('StorePanel');
}

test('a good is paid once and is sold out then, whatever happens to finger and connection', async () => {
  await world.own(ItemId.Diamond, 150);
  await enter('scrollToGold');
  const sack = good('type3', 1);
  await visit.pressTwice(sack);
  expect([has(ItemId.Diamond), StoreMrg.ins.type3[1].count]).toEqual([100, 4]);

  // The answer is lost with the connection, not what was bought.
  UIMrg.close('GainPanel');
  tap(sack);
  await world.until(() => world.role.store.t3[1].c === 2);
  await world.reconnect();
  expect([has(ItemId.Diamond), StoreMrg.ins.type3[1].count]).toEqual([50, 3]);
  await visit.press(sack);
  expect(said).toEqual([]);
  await visit.press(sack);
  expect([has(ItemId.Diamond), said]).toEqual([0, ['钻石不足']]);

  await world.own(ItemId.Diamond, 1000);
  for (let times = 0; times < 3; times++) await visit.press(sack);
  expect([has(ItemId.Diamond), wordsOf(sack).includes('已售罄')]).toEqual([900, true]);
  expect(said.at(-1)).toBe('一袋金币已售罄');
});

test('what is free comes first, then videos, and only for those who watch them', async () => {
  await enter('scrollToGold');
  const handful = good('type3', 0);
  const watch = vi.spyOn(GameSDK, 'showVideoAd');
  const seen: string[][] = [];
  const gold = [has(ItemId.Gold)];
  const press = async () => {
    seen.push(wordsOf(handful).filter(words => words.includes('免费') || words === '已售罄'));
    await visit.press(handful);
    gold.push(has(ItemId.Gold));
  };
  await press();
  expect(watch).not.toHaveBeenCalled();
  watch.mockImplementationOnce((callback, target) => void callback?.call(target, false));
  await press();
  await press();
  await press();
  await press();
  watch.mockRestore();
  expect(seen).toEqual([['免费'], ['免费(2)'], ['免费(2)'], ['免费(1)'], ['已售罄']]);
  const gains = gold.slice(1).map((now, index) => now > gold[index]);
  expect(gains).toEqual([true, false, true, true, false]);
  expect(handful.find('reddot')!.active).toBe(false);
});

test('the goods of the day are drawn anew a few times, and at midnight', async () => {
  await enter('scrollToDay');
  const refresh = `${GENERAL}/type1/foot`;
  const left = () => visit.text('StorePanel', `${refresh}/txtRefresh`).match(/>(\d)</)?.[1];
  const seen = [left()];
  for (let times = 0; times < 4; times++) {
    await visit.pressTwice(part(`${refresh}/btnRefresh`));
    seen.push(left());
  }
  expect(seen).toEqual(['3', '2', '1', '0', '0']);
  expect(new Set(said)).toEqual(new Set(['今天的刷新次数已用完']));
  expect(StoreMrg.ins.type3[1].count).toBe(0);
  await world.order('clock midnight');
  for (let seconds = 0; seconds < 40; seconds++) await world.pass(1000);
  expect([left(), StoreMrg.ins.type3[1].count]).toEqual(['3', 5]);
  expect(wordsOf(good('type3', 1))).toContain('50');
  // A card allows more of them.
  await world.order('paid 2002');
  expect(left()).toBe('6');
});

test('a film is rewarded when the line is back, and over midnight', async () => {
  await enter('scrollToGold');
  await visit.press(good('type3', 0));
  let end = () => {};
  const watch = vi.spyOn(GameSDK, 'showVideoAd').mockImplementation((callback, target) => {
    end = () => callback.call(target, true);
  });
  const before = has(ItemId.Gold);
  await visit.press(good('type3', 0));
  world.server.world.presenceOf(world.role.rid)!.drop();
  await world.until(() => !GameClient.ins.connected, 'the loss');
  end();
  await world.until(() => has(ItemId.Gold) > before, 'the reward');

  const evening = has(ItemId.Gold);
  await visit.press(good('type3', 0));
  await world.order('clock midnight');
  for (let seconds = 0; seconds < 40; seconds++) await world.pass(1000);
  end();
  await world.settle();
  expect(has(ItemId.Gold)).toBeGreaterThan(evening);
  watch.mockRestore();
});

test('diamonds bring their bonus once, and nothing while they are not paid', async () => {
  await enter('scrollToBottom');
  const heap = good('type4', 0);
  const hasBonus = () => heap.find('first')!.active;
  const before = has(ItemId.Diamond);
  await world.order('unpaid');
  await visit.press(heap);
  await world.pass(3000);
  expect([has(ItemId.Diamond) - before, hasBonus()]).toEqual([0, true]);
  await world.order('unpaid');
  const gains: unknown[] = [];
  for (let times = 0; times < 2; times++) {
    await visit.pressTwice(heap);
    await world.pass(3000);
    gains.push([has(ItemId.Diamond) - before, hasBonus()]);
  }
  expect(gains).toEqual([
    [120, false],
    [180, false],
  ]);
});

test('the pack of a chapter is sold once to those who have passed it', async () => {
  const gift = `${GENERAL}/chapter/pack`;
  const words = () => wordsOf(part(gift));
  const buy = async () => {
    await visit.pressIn('StorePanel', `${gift}/btnBuy`);
    if (!UIMrg.isShowPanel('AlertPanel')) return;
    expect(wordsOf(UIMrg.getPanel('AlertPanel')!.view)).toContain('<b>第1章礼包：500金币\n是否购买？</b>');
    await visit.pressTwiceIn('AlertPanel', 'root/bottom/btnConfirm');
  };
  await world.own(ItemId.Gold, 499);
  await enter('scrollToChapter');
  expect(words()).toEqual(expect.arrayContaining(['返利\n300%', '永久限购(0/1)', '500']));
  await buy();
  expect([has(ItemId.Gold), said.length]).toEqual([499, 1]);
  await world.own(ItemId.Gold, 1600);
  await buy();
  expect([has(ItemId.Gold), words().includes('已购买')]).toEqual([1100, true]);
  await buy();
  expect(has(ItemId.Gold)).toBe(1100);

  UIMrg.close('StorePanel');
  await enter('scrollToChapter');
  expect(words()).toContain('永久限购(0/1)');
  await visit.pressIn('StorePanel', `${gift}/btnRight`);
  expect(words()).toContain('通关第3章后可购买');
  expect([part(`${gift}/btnBuy`).active, part(`${gift}/btnRight`).active]).toEqual([false, false]);
});

test('a pack of heroes is sold once a day', async () => {
  await visit.show('StorePanel');
  await visit.pressIn('StorePanel', 'tabs/tab1');
  const pack = part(PACKS).children[1];
  const left = () => visit.text('StorePanel', `${PACKS}/pack/txtLeft`);
  expect(wordsOf(pack)).toEqual(expect.arrayContaining(['机械族礼包', '￥30', 'x110']));
  await visit.press(part(PACKS).children[0].find('btnBuy')!);
  await world.pass(3000);
  expect(left()).toContain('>0<');
  await visit.press(part(PACKS).children[0].find('btnBuy')!);
  expect(said).toEqual(['次数已用完']);
  await world.order('clock midnight');
  for (let seconds = 0; seconds < 40; seconds++) await world.pass(1000);
  expect(left()).toContain('>1<');
});

test('who is short of something lands where it is sold, and only what is in sight is drawn', async () => {
  const inSight = () =>
    part(GENERAL)
      .children.filter(({ active }) => active)
      .map(({ name }) => name);
  await visit.show('StorePanel');
  expect(inSight()).toEqual(['recruit', 'chapter']);
  await visit.pressIn('StorePanel', 'tabs/tab1');
  await visit.pressIn('StorePanel', 'property/goldVal');
  expect(inSight()).toEqual(['type1', 'type3', 'type4']);
  UIMrg.close('StorePanel');
  await visit.show('StorePanel');
  expect(inSight()).toEqual(['type1', 'type3', 'type4']);
  // While it is closed, too.
  UIMrg.close('StorePanel');
  UIMrg.call('StorePanel', 'scrollToDay');
  await visit.show('StorePanel');
  const { top } = part(`${GENERAL}/type1`).worldBox();
  expect(part('general').worldBox().top - top).toBeCloseTo(60);
});

test('each day of the sign-in is taken once, and once more for a video', async () => {
  await visit.show('SignInPanel');
  const day = (index: number) => visit.node('SignInPanel', DAYS).children[index];
  const stateOf = (index: number) => wordsOf(day(index)).filter(words => /领取|再领一次|第.天/.test(words));
  const before = has(ItemId.Diamond);
  expect([stateOf(0), stateOf(1)]).toEqual([['领取'], ['第2天']]);
  await visit.press(day(1));
  tap(day(0));
  await world.until(() => world.role.signIn.day === 1);
  await world.reconnect();
  expect([has(ItemId.Diamond) - before, stateOf(0)]).toEqual([60, ['再领一次']]);
  await visit.pressTwice(day(0));
  await visit.press(day(0));
  expect([has(ItemId.Diamond) - before, stateOf(0), day(0).find('checked')!.active]).toEqual([
    90,
    ['第1天'],
    true,
  ]);
  await world.order('clock midnight');
  for (let seconds = 0; seconds < 40; seconds++) await world.pass(1000);
  expect([stateOf(0), stateOf(1)]).toEqual([['第1天'], ['领取']]);
});
