import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { UIMrg } from '#core/Manager/UIMrg';
import { GameSDK } from '#core/Sdks/GameSDK';
import { ProgressBar } from '#engine/Widgets/ProgressBar';
import { ItemId } from '#game/Config/Ids/ItemId';
import { BagMrg } from '#game/Manager/BagMrg';
import { WelfareMrg } from '#game/Manager/WelfareMrg';
import '#game/modules';
import { toldTips } from '#kit/reading/told';
import { wordsOf } from '#kit/reading/words';
import { PAYING, Visit } from '#kit/visit/Visit';
import { TestWorld } from '#kit/world';

const DAY = 24 * 3600_000;

let world: TestWorld;
let visit: Visit;
const said = toldTips();

beforeAll(async () => {
  world = await TestWorld.open();
  visit = new Visit(world);
  await world.order('chapter 8');
  return () => world.close();
});
beforeEach(() => UIMrg.closeAll());

const part = (path: string) => visit.node('WelfarePanel', path);
const row = (page: string, index: number) => part(`root/${page}/scrollView/view/content`).children[index];
const hasDot = (tab: string) => part(`${tab}/reddot`).active;
const welfare = () => world.role.welfare;

/** Opens the screen at one of its pages. */
async function enter(page: 'Libao' | 'Tehui' | 'Chongzhi' | 'Haoli'): Promise<void> {
  await visit.show('WelfarePanel');
  await visit.pressIn('WelfarePanel', `mask/bottom/layout/btn${page}`);
}

test('gift packs are had as often as they may, for nothing, a video or diamonds', async () => {
  const tabs = ['btnDay', 'btnWeek'].map(name => `root/libao/layout/${name}`);
  const limit = (index: number) => wordsOf(row('libao', index).find('txtTime')!)[0];
  const button = (index: number, name: string) => row('libao', index).find(name)!;
  await enter('Libao');

  await visit.pressTwice(button(0, 'btnFree'));
  await visit.press(button(0, 'btnFree'));
  expect([welfare().packs[101], limit(0), wordsOf(button(0, 'btnFree')), said]).toEqual([
    1,
    '限购(1/1)',
    ['已售罄'],
    [],
  ]);

  const video = vi.spyOn(GameSDK, 'showVideoAd');
  video.mockImplementationOnce((end, target) => end.call(target, false));
  await visit.press(button(1, 'btnAdsFree'));
  expect([welfare().packs[102], tabs.map(hasDot)]).toEqual([undefined, [true, true]]);
  await visit.press(button(1, 'btnAdsFree'));
  expect([welfare().packs[102], tabs.map(hasDot), WelfareMrg.ins.greatReddot]).toEqual([
    1,
    [false, true],
    true,
  ]);
  video.mockRestore();

  const diamonds = () => BagMrg.ins.getCount(ItemId.Diamond);
  const face = () => wordsOf(button(2, 'btnReceive'));
  await world.own(ItemId.Diamond, 49);
  await visit.press(button(2, 'btnReceive'));
  expect([limit(2), face(), said.length]).toEqual(['限购(0/2)', ['50'], 1]);
  await world.own(ItemId.Diamond, 100);
  await visit.pressTwice(button(2, 'btnReceive'));
  expect([limit(2), diamonds()]).toEqual(['限购(1/2)', 50]);
  await visit.pressAndLose(button(2, 'btnReceive'));
  expect([limit(2), face(), diamonds()]).toEqual(['限购(2/2)', ['已售罄'], 0]);

  await visit.pressIn('WelfarePanel', tabs[1]);
  expect(limit(2)).toBe('限购(0/2)');
  await visit.press(button(0, 'btnFree'));
  await visit.press(button(1, 'btnAdsFree'));
  expect([WelfareMrg.ins.greatReddot, hasDot('mask/bottom/layout/btnLibao')]).toEqual([false, false]);

  // Midnight, while the player looks on.
  await visit.pressIn('WelfarePanel', tabs[0]);
  await world.pass(DAY);
  await world.pass(PAYING);
  expect([limit(0), limit(2), tabs.map(hasDot)[0]]).toEqual(['限购(0/1)', '限购(0/2)', true]);
});

test('an offer of the day is sold once a day, and only when it was paid', async () => {
  const [free, paid] = [0, 1].map(index => (name: string) => row('tehui', index).find(`bottom/${name}`)!);
  await enter('Tehui');
  await visit.pressTwice(free('btnFree'));
  expect([wordsOf(free('btnFree')), hasDot('mask/bottom/layout/btnTehui'), said]).toEqual([
    ['已领取'],
    false,
    [],
  ]);

  await world.order('unpaid');
  await visit.buy(paid('btnPay'));
  await world.order('unpaid');
  await world.refuseNext();
  await visit.buy(paid('btnPay'));
  expect([welfare().specials[1002], wordsOf(paid('btnPay')), said.length]).toEqual([undefined, ['￥1'], 1]);

  await visit.pressTwice(paid('btnPay'));
  await world.pass(PAYING);
  await visit.buy(paid('btnPay'));
  expect([welfare().specials[1002], wordsOf(paid('btnPay')), said.length]).toEqual([1, ['已购买'], 1]);
  await world.pass(DAY);
  await world.pass(PAYING);
  expect([wordsOf(free('btnFree')), wordsOf(paid('btnPay'))]).toEqual([['免费'], ['￥1']]);
});

test('who recharges gets a gift for each day and one for each sum', async () => {
  const state = (page: string, index: number) =>
    ['progressBar', 'btnRecharge', 'btnReceive'].flatMap(name => wordsOf(row(page, index).find(name)!));
  const claim = (page: string, index: number) => row(page, index).find('btnReceive')!;
  const days = () => [
    ...wordsOf(part('root/chongzhi/progressBar/day/layout/txtDay')),
    part('root/chongzhi/progressBar').getComponent(ProgressBar)!.progress,
  ];
  const tabs = ['btnSmall', 'btnLarge'].map(name => `root/chongzhi/layout/${name}`);
  await enter('Chongzhi');
  expect([state('chongzhi', 0), state('chongzhi', 1), days()]).toEqual([
    ['0/6', '前往充值'],
    ['0/6', '未开启'],
    ['0', 0],
  ]);
  await visit.press(row('chongzhi', 1).find('btnRecharge')!);
  expect(UIMrg.isShowPanel('WelfarePanel')).toBe(true);
  await visit.press(row('chongzhi', 0).find('btnRecharge')!);
  expect([UIMrg.isShowPanel('WelfarePanel'), UIMrg.isShowPanel('StorePanel')]).toEqual([false, true]);

  await world.order('paid 7002');
  await enter('Chongzhi');
  expect([state('chongzhi', 0), days(), tabs.map(hasDot)]).toEqual([
    ['6/6', '领取'],
    ['1', 1 / 6],
    [true, false],
  ]);
  await visit.pressTwice(claim('chongzhi', 0));
  expect([state('chongzhi', 0), tabs.map(hasDot), said]).toEqual([['6/6', '已领取'], [false, false], []]);

  // Five more days, to the end of the series.
  for (let day = 2; day <= 6; day++) {
    await world.pass(DAY);
    await world.pass(PAYING);
    expect(state('chongzhi', day - 1)).toEqual(['0/6', '前往充值']);
    await world.order('paid 7002');
  }
  await visit.press(claim('chongzhi', 2));
  const isTicked = () =>
    part('root/chongzhi/progressBar/items').children.map(item => item.find('ndCheck')!.active);
  expect([days(), isTicked()]).toEqual([
    ['6', 1],
    [true, false],
  ]);
  await world.pass(DAY);
  await world.pass(PAYING);
  expect([days(), state('chongzhi', 5)]).toEqual([
    ['6', 1],
    ['6/6', '领取'],
  ]);

  await enter('Haoli');
  const total = welfare().allRecharge.am;
  await visit.pressAndLose(claim('haoli', 0));
  await visit.pressIn('WelfarePanel', 'mask/bottom/layout/btnHaoli');
  await visit.pressTwice(claim('haoli', 1));
  expect([0, 1, 2].map(index => state('haoli', index))).toEqual([
    [`${total}/6`, '已领取'],
    [`${total}/30`, '已领取'],
    [`${total}/98`, '前往充值'],
  ]);
  expect([WelfareMrg.ins.payReddot, welfare().allRecharge.ids, said]).toEqual([false, [1, 2], []]);
});
