import { beforeAll, beforeEach, expect, test } from 'vitest';
import { UIMrg } from '#core/Manager/UIMrg';
import type { Node } from '#engine/Scene/Node';
import { Button } from '#engine/Widgets/Button';
import { ItemId } from '#game/Config/Ids/ItemId';
import { PayCardCfg } from '#game/Config/PayCardCfg';
import { PayFirstCfg } from '#game/Config/PayFirstCfg';
import { PayFundCfg } from '#game/Config/PayFundCfg';
import { BagMrg } from '#game/Manager/BagMrg';
import { PayMrg } from '#game/Manager/PayMrg';
import '#game/modules';
import { toldTips } from '#kit/reading/told';
import { wordsOf } from '#kit/reading/words';
import { tap } from '#kit/visit/tap';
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

const diamonds = () => BagMrg.ins.getCount(ItemId.Diamond);
const page = (path: string) => visit.node('DiscountPanel', `root/${path}`);
const canPress = (node: Node) => node.getComponent(Button)!.interactable;
const step = (list: string, index: number) => page(`${list}/scrollView/view/content`).children[index];
const isMarked = (row: Node, mark: string) =>
  [1, 2, 3].flatMap(track => row.find(`layout${track}`)?.children.map(item => item.find(mark)!.active) ?? []);

test('the first recharge is sold once and brings a gift a day until it is gone', async () => {
  const root = (name: string) => visit.node('FirstRechargePanel', `root/${name}`);
  const buttons = () => ['btnRecharge', 'btnReceive'].map(name => root(name).active);
  const taken = () => root('days').children.map(day => day.find('empty/ndChecked')!.active);
  await visit.show('FirstRechargePanel');
  expect([buttons(), wordsOf(root('btnRecharge')), taken()]).toEqual([
    [true, false],
    ['￥6'],
    [false, false, false],
  ]);

  // Nobody pays, then the server refuses the order.
  await world.order('unpaid');
  await visit.buy(root('btnRecharge'));
  await world.order('unpaid');
  await world.refuseNext();
  await visit.buy(root('btnRecharge'));
  expect([world.role.firstRecharge.isPaid, buttons(), said.length]).toEqual([false, [true, false], 1]);

  tap(root('btnRecharge'));
  await visit.buy(root('btnRecharge'));
  expect([buttons(), wordsOf(root('btnReceive')), PayMrg.ins.firstReddot]).toEqual([
    [false, true],
    ['领取'],
    true,
  ]);

  const [[ticket, tickets]] = PayFirstCfg.ins.list[0].payItem;
  const before = BagMrg.ins.getCount(ticket);
  await visit.pressTwiceIn('FirstRechargePanel', 'root/btnReceive');
  await visit.pressIn('FirstRechargePanel', 'root/btnReceive');
  expect([BagMrg.ins.getCount(ticket) - before, wordsOf(root('btnReceive')), taken()]).toEqual([
    tickets,
    ['已领取'],
    [true, false, false],
  ]);
  expect(PayMrg.ins.firstReddot).toBe(false);

  await world.pass(DAY);
  await world.pass(PAYING);
  expect(wordsOf(root('btnReceive'))).toEqual(['领取']);
  await visit.pressAndLose(root('btnReceive'));
  expect([world.role.firstRecharge.taken, taken(), wordsOf(root('btnReceive'))]).toEqual([
    2,
    [true, true, false],
    ['已领取'],
  ]);
  await world.pass(DAY);
  await world.pass(PAYING);
  await visit.pressIn('FirstRechargePanel', 'root/btnReceive');
  expect(UIMrg.isShowPanel('FirstRechargePanel')).toBe(false);
  await visit.show('DiscountPanel');
  UIMrg.show('FirstRechargePanel');
  expect(UIMrg.isShowPanel('FirstRechargePanel')).toBe(false);
});

test('a card brings its gift each day until it has run out', async () => {
  const card = (path: string) => page(`yueka/card1/${path}`);
  const { day: length, dailyItem } = PayCardCfg.ins.getData(2)!;
  await visit.show('DiscountPanel', 1);
  expect([card('first').active, card('btnReceive').active]).toEqual([true, false]);
  await visit.buy(card('btnRecharge'));
  const look = () => [wordsOf(card('txtTime'))[0], wordsOf(card('btnReceive'))[0], PayMrg.ins.cardReddot];
  expect(look()).toEqual([`倒计时：${length}天`, '领取', true]);
  expect([card('first').active, card('btnRecharge').active]).toEqual([false, false]);

  const before = diamonds();
  tap(card('btnReceive'));
  await visit.press(card('btnReceive'));
  expect([diamonds() - before, ...look()]).toEqual([dailyItem[0][1], `倒计时：${length}天`, '已领取', false]);

  await world.pass(DAY);
  await world.pass(PAYING);
  expect(look()).toEqual([`倒计时：${length - 1}天`, '领取', true]);
  await visit.pressAndLose(card('btnReceive'));
  expect([diamonds() - before, look()[1], said]).toEqual([2 * dailyItem[0][1], '已领取', []]);

  await world.pass((length - 1) * DAY);
  await world.pass(PAYING);
  expect([card('btnRecharge').active, card('btnReceive').active, card('first').active]).toEqual([
    true,
    false,
    false,
  ]);
});

test('levels of the battle pass are paid once, and bring what is due at once', async () => {
  const popup = (path: string) => visit.node('BuyLevelPanel', `root/${path}`);
  const claimAll = () => page('zhanliing/bottom/btnOrdinary');
  await visit.show('DiscountPanel', 2);
  await visit.press(claimAll());
  expect([canPress(claimAll()), PayMrg.ins.tokenReddot]).toEqual([false, false]);
  expect(isMarked(step('zhanliing', 0), 'ndCheck')).toEqual([true, false, false]);

  await visit.press(page('zhanliing/title2/progressBar/btnAdd'));
  for (const name of ['btnAdd', 'btnAdd', 'btnSubtract']) await visit.press(popup(`bottom/layout/${name}`));
  const price = Number(wordsOf(popup('bottom/btnBuy'))[0]);
  expect([wordsOf(popup('level/txtLevel2')), wordsOf(popup('bottom/layout/count'))]).toEqual([['3'], ['2']]);

  const pass = () => world.role.battlePass;
  await world.own(ItemId.Diamond, price - 1);
  await visit.press(popup('bottom/btnBuy'));
  expect([pass().lv, UIMrg.isShowPanel('BuyLevelPanel'), said.length]).toEqual([1, true, 1]);
  await world.own(ItemId.Diamond, 3 * price);
  await visit.pressTwiceIn('BuyLevelPanel', 'root/bottom/btnBuy');
  expect([pass().lv, pass().l1, UIMrg.isShowPanel('BuyLevelPanel')]).toEqual([3, [1, 2, 3], false]);
  expect([canPress(claimAll()), said.length]).toEqual([false, 1]);

  // Bought, but the answer was lost.
  await world.own(ItemId.Diamond, price);
  await visit.press(page('zhanliing/title2/progressBar/btnAdd'));
  await visit.pressAndLose(popup('bottom/btnBuy'));
  await world.settle();
  expect([pass().lv, pass().l1, UIMrg.isShowPanel('BuyLevelPanel')]).toEqual([4, [1, 2, 3, 4], false]);
  expect(wordsOf(page('zhanliing/title2/level'))).toEqual(['4']);

  const btnAdvance = page('zhanliing/bottom/btnAdvance');
  expect(isMarked(step('zhanliing', 0), 'ndLock')).toEqual([false, true, true]);
  await visit.buy(btnAdvance);
  expect([canPress(btnAdvance), wordsOf(btnAdvance).at(-1), canPress(claimAll())]).toEqual([
    false,
    '已充值',
    true,
  ]);
  expect(isMarked(step('zhanliing', 0), 'ndLock')).toEqual([false, false, true]);
  await visit.press(claimAll());
  expect([pass().l2, pass().l3, PayMrg.ins.tokenReddot]).toEqual([[1, 2, 3, 4], [], false]);
});

test('days of the week are signed once, and again for the week card', async () => {
  const days = () => page('qiandao/scrollView/view/content').children.slice(0, 7);
  const words = () => days().map(day => wordsOf(day.find('btnSignin')!)[0]);
  const covers = () => days().filter(day => day.find('ndLock')!.active).length;
  const button = (day: number) => days()[day - 1].find('btnSignin')!;
  // To the first day of the next week.
  await world.pass((8 - PayMrg.ins.week!.day) * DAY);
  await world.pass(PAYING);
  await visit.show('DiscountPanel', 3);
  expect([words().slice(0, 2), covers()]).toEqual([['签到', '未开启'], 6]);
  await visit.press(button(2));
  tap(button(1));
  await visit.press(button(1));
  expect([world.role.weekSignIn.l1, words()[0], said]).toEqual([[1], '已签到', []]);

  // Two midnights with the page open.
  await world.pass(2 * DAY);
  await world.pass(PAYING);
  expect([words().slice(0, 4), covers()]).toEqual([['已签到', '补签', '签到', '未开启'], 4]);
  await visit.pressAndLose(button(3));
  expect(words().slice(0, 3)).toEqual(['已签到', '补签', '已签到']);
  await visit.buy(page('qiandao/title2/btnReceive'));
  expect(words().slice(0, 3)).toEqual(['补签', '补签', '补签']);
  for (const day of [1, 2, 3]) await visit.press(button(day));
  const { l1, l2 } = world.role.weekSignIn;
  expect([[...l1].sort(), l2, PayMrg.ins.weekReddot, said]).toEqual([[1, 2, 3], [1, 2, 3], false, []]);
});

test('the fund pays once for each chapter that was passed', async () => {
  const [free, paid] = (['payItem1', 'payItem2'] as const).map(track =>
    PayFundCfg.ins.list.slice(0, 7).reduce((sum, row) => sum + row[track][0][1], 0),
  );
  const claimAll = () => page('jijing/bottom/btnOrdinary');
  await visit.show('DiscountPanel', 4);
  expect([0, 6, 7].map(row => step('jijing', row).find('ndLock')!.active)).toEqual([false, false, true]);
  const before = diamonds();
  tap(claimAll());
  await visit.press(claimAll());
  expect([diamonds() - before, canPress(claimAll()), PayMrg.ins.fundReddot]).toEqual([free, false, false]);
  await visit.buy(page('jijing/bottom/btnAdvance'));
  await visit.pressAndLose(claimAll());
  expect([diamonds() - before, canPress(claimAll()), said]).toEqual([free + paid, false, []]);
});
