import { afterEach, beforeAll, beforeEach, expect, test } from 'vitest';
import { GlobalEvent } from '#core/Base/GlobalEvent';
import { GlobalEventMrg } from '#core/Base/GlobalEventMrg';
import { UIMrg } from '#core/Manager/UIMrg';
import { Command } from '#core/Net/Command';
import { GameClient } from '#core/Net/GameClient';
import { Button } from '#engine/Widgets/Button';
import { CardCfg } from '#game/Config/CardCfg';
import { ChapterCfg } from '#game/Config/ChapterCfg';
import { ConstantCfg } from '#game/Config/ConstantCfg';
import { Constant } from '#game/Config/Ids/Constant';
import { ItemId } from '#game/Config/Ids/ItemId';
import { LotteryCfg } from '#game/Config/LotteryCfg';
import { OnlineCfg } from '#game/Config/OnlineCfg';
import { PayLimitPackCfg } from '#game/Config/PayLimitPackCfg';
import { AdMrg } from '#game/Manager/AdMrg';
import { BagMrg } from '#game/Manager/BagMrg';
import { OnlineRewardMrg } from '#game/Manager/OnlineRewardMrg';
import { PayMrg } from '#game/Manager/PayMrg';
import { PlayerMrg } from '#game/Manager/PlayerMrg';
import { StoreMrg } from '#game/Manager/StoreMrg';
import { SHORT } from '#game/Module/Coms/Currency/amountColors';
import { BoxProbabilityItemCom } from '#game/Module/Store/Com/Recruit/BoxProbabilityItemCom';
import { RecruitCom } from '#game/Module/Store/Com/Recruit/RecruitCom';
import { push } from '#kit/push';
import '#game/modules';
import { cloneNode } from '#engine/Scene/Prefab';
import { elementNode } from '#kit/element';
import { toldTips } from '#kit/reading/told';
import { wordsOf } from '#kit/reading/words';
import { tap } from '#kit/visit/tap';
import { Visit } from '#kit/visit/Visit';
import { TestWorld } from '#kit/world';
import { Recruit } from '../../resources/View/Store/Recruit';

const DAY = 24 * 3600_000;
const OUTSIDE = { x: 0, y: -620 };

let world: TestWorld;
let visit: Visit;
let section: RecruitCom;
const said = toldTips();

beforeAll(async () => {
  world = await TestWorld.open();
  visit = new Visit(world);
  return () => world.close();
});
beforeEach(() => {
  UIMrg.closeAll();
  section = RecruitCom.create(elementNode(Recruit()));
  UIMrg.root.insertChild(section.view, 0);
  section.show();
  // The cards take their places.
  world.game.run(0.1);
});
afterEach(() => section.destroy());

const count = (item: number) => BagMrg.ins.getCount(item);
const ordinary = (path: string) => section.getNode(`New Node/content/ordinary/${path}`)!;
const popup = (path: string) => visit.node('StoreRecruitPanel', `root/${path}`);
const draws = () => world.role.recruits[0].tdc[1];

/** Until everything is revealed. */
async function reveal(): Promise<void> {
  await world.settle();
  world.game.run(2.5);
}

test('missing tickets are asked about, paid with diamonds and drawn once', async () => {
  const [, price] = ConstantCfg.ins.getValues(Constant.RecruitTicket)!;
  await world.own(ItemId.RecruitTicket, 3);
  await world.own(ItemId.Diamond, 7 * price - 1);
  const counts = ['btnOne', 'btnTen'].map(name => ordinary(`bottom/${name}/Background/layout/txtCount`));
  expect(counts.flatMap(wordsOf)).toEqual(['3/1', '3/10']);
  expect(counts.map(({ color }) => color === SHORT)).toEqual([false, true]);

  await visit.press(ordinary('bottom/btnTen'));
  await visit.see('LotteryTipPanel');
  expect(visit.text('LotteryTipPanel', 'root/frame/txtDesc')).toMatch(
    new RegExp(`>${7 * price}<.*>7<.*recruit1.*>10<`),
  );
  await visit.pressIn('LotteryTipPanel', 'root/btnOk');
  expect([said.length, UIMrg.isShowPanel('LotteryTipPanel'), draws()]).toEqual([1, true, 0]);

  await world.own(ItemId.Diamond, 7 * price);
  await visit.pressTwiceIn('LotteryTipPanel', 'root/btnOk');
  expect([UIMrg.isShowPanel('LotteryTipPanel'), popup('bottom').active]).toEqual([false, false]);
  tap(OUTSIDE);
  expect(UIMrg.isShowPanel('StoreRecruitPanel')).toBe(true);
  await reveal();
  expect([draws(), count(ItemId.RecruitTicket), count(ItemId.Diamond)]).toEqual([10, 0, 0]);
  expect(UIMrg.isShowPanel('GainPanel')).toBe(false);
  expect(counts.flatMap(wordsOf)).toEqual(['0/1', '0/10']);
  expect([popup('bottom').active, popup('resultEffect').active]).toEqual([true, true]);
  tap(OUTSIDE);
  expect(UIMrg.isShowPanel('StoreRecruitPanel')).toBe(false);
});

test('a draw that comes to nothing leaves the popup open for the next one', async () => {
  const before = draws();
  await world.own(ItemId.RecruitTicket, 0);
  await world.own(ItemId.Diamond, 0);
  await visit.press(ordinary('bottom/btnOne'));
  await visit.see('LotteryTipPanel');
  await visit.pressIn('LotteryTipPanel', 'root/tips/toggle');
  // Tapped away: nobody has answered the question.
  tap(OUTSIDE);
  expect([UIMrg.isShowPanel('LotteryTipPanel'), popup('bottom').active]).toEqual([false, true]);

  // From now on nothing is asked, and the server refuses.
  await visit.pressIn('StoreRecruitPanel', 'root/bottom/btnOrdinary');
  expect([said.length, popup('bottom').active, draws()]).toEqual([1, true, before]);

  // The answer is lost with the connection.
  await world.own(ItemId.RecruitTicket, 2);
  tap(popup('bottom/btnOrdinary'));
  expect(popup('bottom').active).toBe(false);
  await world.reconnect();
  expect(popup('bottom').active).toBe(true);
  expect(count(ItemId.RecruitTicket)).toBe(2 - (draws() - before));
  expect(wordsOf(popup('bottom/btnOrdinary'))).toContain(`${count(ItemId.RecruitTicket)}/1`);

  // Without a connection nothing is sent that could be answered.
  world.server.world.presenceOf(world.role.rid)!.drop();
  await world.until(() => !GameClient.ins.connected, 'the loss');
  tap(popup('bottom/btnOrdinary'));
  expect([popup('bottom').active, said.length]).toEqual([true, 2]);
  await world.until(() => GameClient.ins.connected, 'the connection');
  await world.settle();
  PlayerMrg.ins.lotteryTip = false;
});

test('equal things are revealed as one, in the order of their ids, and a second reward begins anew', async () => {
  await world.own(ItemId.RecruitTicket, 1);
  await visit.press(ordinary('bottom/btnOne'));
  await reveal();
  const award = (list: [sid: number, c: number][]) =>
    push(Command.GiveAwardResp, { list: list.map(([sid, c]) => ({ sid, c })) });
  const cells = () =>
    popup('items')
      .children.slice(1)
      .map(cell => (cell.active ? wordsOf(cell).join() : null));
  const [low, high] = CardCfg.ins.getCardIds().sort((a, b) => a - b);
  award([
    [high, 5],
    [low, 7],
    [high, 6],
  ]);
  world.game.run(0.2);
  expect(cells()).toEqual(['7', null]);
  award([[low, 9]]);
  expect(cells()).toEqual([null]);
  world.game.run(0.5);
  expect(cells()).toEqual(['9']);
});

test('videos pay for a few draws a day, and the odds open at the level that was reached', async () => {
  const { dayLimit } = LotteryCfg.ins.getAdsDataByType(1)!;
  const btnFree = ordinary('bottom/btnFree');
  const look = () => [
    btnFree.getComponent(Button)!.interactable,
    btnFree.find('Background/reddot')!.active,
    btnFree.find('Background/txtTimes')!.active && wordsOf(btnFree).at(-1),
  ];
  for (let left = dayLimit; left > 0; left--) {
    expect(look()).toEqual([true, true, `(${left}/${dayLimit})`]);
    await visit.press(btnFree);
    await reveal();
    expect(wordsOf(popup('bottom'))[0]).toBe('免费');
    tap(OUTSIDE);
  }
  expect(look()).toEqual([false, false, `(0/${dayLimit})`]);
  await visit.press(btnFree);
  expect([UIMrg.isShowPanel('StoreRecruitPanel'), world.role.recruits[0].tdc[2]]).toEqual([false, dayLimit]);

  await world.own(ItemId.RecruitTicket, 10);
  await visit.press(ordinary('bottom/btnTen'));
  await reveal();
  expect(StoreMrg.ins.lottery[0].lv).toBe(2);
  const table = (path: string) => visit.node('BoxProbabilityPanel', `root/${path}`);
  const level = () => visit.text('BoxProbabilityPanel', 'root/layout/level/txtLevel');
  UIMrg.close('StoreRecruitPanel');
  await visit.press(ordinary('level/btnDesc'));
  expect([level(), table('layout/btnLeft').active]).toEqual(['2级', true]);
  await visit.press(table('layout/btnLeft'));
  expect([level(), table('layout/btnLeft').active]).toEqual(['1级', false]);
  const odds = table('scroll/view/content').children.map(row => wordsOf(row.find('txtProbability')!)[0]);
  expect(odds.reduce((sum, chance) => sum + Number.parseFloat(chance), 0)).toBeCloseTo(100);

  // Even if the player browses faster than badges load, each row shows only one.
  const row = BoxProbabilityItemCom.create(cloneNode(table('scroll/view/content').children[0]));
  const badges = () => row.getNode('imgType')!.children.length;
  const before = badges();
  for (const quality of ['1', '2', '1']) row.setData([quality, '英雄', '5%']);
  await world.settle();
  expect(badges()).toBe(before + 1);
  row.destroy();

  await world.pass(DAY);
  expect(look()).toEqual([true, true, `(${dayLimit}/${dayLimit})`]);
});

test('at the highest level the bar stays full', async () => {
  const [recruit] = world.role.recruits;
  while (LotteryCfg.ins.getDataByTypeAndLevel(1, recruit.lv + 1)) recruit.lv++;
  const { exp } = LotteryCfg.ins.getDataByTypeAndLevel(1, recruit.lv)!;
  recruit.exp = exp - 1;
  await world.own(ItemId.RecruitTicket, 10);
  await visit.press(ordinary('bottom/btnTen'));
  expect([StoreMrg.ins.lottery[0].exp, StoreMrg.ins.lottery[0].lv]).toEqual([exp, recruit.lv]);
});

test('after a battle with others a film is marked as one', () => {
  const mark = () => ['adsIcon', 'adCard'].map(name => ordinary(`bottom/btnFree/Background/${name}`).active);
  AdMrg.ins.reset(ChapterCfg.ins.teams[0]);
  section.close();
  section.show();
  expect(mark()).toEqual([true, false]);
});

test('time in the game is rewarded once a day', async () => {
  const [first, second] = OnlineCfg.ins.list;
  await visit.show('OnlinePanel');
  const row = (index: number) => visit.node('OnlinePanel', 'root/scroll/view/content').children[index];
  const button = (index: number) => row(index).find('btnReceive')!;
  const words = () => [0, 1].map(index => wordsOf(button(index))[0]);
  expect(words()[1]).toMatch(/^\d\d:\d\d$/);
  await visit.press(button(0));
  expect(world.role.onlineRewards).toEqual([]);

  world.game.run(60 * first.param);
  await world.settle();
  // The game has heard nothing of the server for minutes.
  said.length = 0;
  expect([words()[0], OnlineRewardMrg.ins.redDotState]).toEqual(['领取', true]);
  const [[item, amount]] = first.reward;
  const before = count(item);
  tap(button(0));
  await visit.press(button(0));
  expect([count(item) - before, words()[0], said.length]).toEqual([amount, '已领取', 0]);
  expect(OnlineRewardMrg.ins.redDotState).toBe(false);
  expect(words()[1]).not.toBe('领取');
  await world.reconnect();
  expect(words()[0]).toBe('已领取');
  await world.pass(DAY);
  expect(words()[0]).not.toBe('已领取');
  expect(second.param).toBeGreaterThan(first.param);
});

test('a pack is paid once a hero of each quality is chosen, and leaves with the offer', async () => {
  const { qualitys } = PayLimitPackCfg.ins;
  const heroes = qualitys.map(quality => PayLimitPackCfg.ins.getDataByQuality(quality)[1]);
  const choose = async (slot: number, hero: number) => {
    await visit.press(visit.node('PayLimitPackPanel', 'root/cards').children[slot]);
    await visit.press(visit.node('PayLimitPackSelPanel', 'root/scroll/view/content').children[hero]);
  };
  const isShown = () => UIMrg.isShowPanel('PayLimitPackPanel');
  const shards = () => heroes.map(({ payItem: [[card]] }) => count(card));
  const before = shards();
  await visit.show('PayLimitPackPanel');
  for (const slot of [...qualitys.keys()].slice(1)) await choose(slot, 1);
  await visit.pressIn('PayLimitPackPanel', 'root/btnRecharge');
  expect([said, world.role.payments.order]).toEqual([[`请选择${qualitys.length}种不同品质仙将`], null]);

  await choose(0, 0);
  await choose(0, 1);
  await world.order('unpaid');
  await visit.pressTwiceIn('PayLimitPackPanel', 'root/btnRecharge');
  expect(world.role.payments.order?.choice).toBe(heroes.map(({ id }) => id).join());
  await world.pass(5000);
  expect([isShown(), shards()]).toEqual([true, before]);

  await world.order('unpaid');
  await visit.pressIn('PayLimitPackPanel', 'root/btnRecharge');
  await visit.press(visit.node('PayLimitPackPanel', 'root/cards').children[0]);
  expect(UIMrg.isShowPanel('PayLimitPackSelPanel')).toBe(true);
  await world.pass(5000);
  expect(UIMrg.isShowPanel('PayLimitPackSelPanel')).toBe(false);
  expect(shards()).toEqual(
    heroes.map(({ quality }, index) => before[index] + PayLimitPackCfg.ins.getShards(quality)),
  );
  expect([isShown(), PayMrg.ins.limitPackTime, said.length]).toEqual([false, -1, 1]);
});

test('the first start from the side bar is rewarded, the second is not', async () => {
  await visit.show('SideBarAwardPanel');
  const parts = () =>
    ['btnReceive', 'txtReceive'].map(name => visit.node('SideBarAwardPanel', `root/${name}`).active);
  expect(parts()).toEqual([true, false]);
  GlobalEventMrg.emit(GlobalEvent.SIDEBAR_FINISH);
  await visit.see('GainPanel');
  expect(parts()).toEqual([false, true]);
  UIMrg.close('GainPanel');
  GlobalEventMrg.emit(GlobalEvent.SIDEBAR_FINISH);
  world.game.run(0.5);
  expect(UIMrg.isShowPanel('GainPanel')).toBe(false);
});

test('a tried video that is closed before its end has failed, once', async () => {
  const ends: string[] = [];
  const watch = async () => {
    await visit.show('VideoAdPanel', {
      succeed: () => ends.push('success'),
      fail: () => ends.push('failure'),
    });
  };
  await watch();
  await visit.pressIn('VideoAdPanel', 'btnClose');
  world.game.run(5);
  await watch();
  world.game.run(3);
  expect(ends).toEqual(['failure', 'success']);
});
