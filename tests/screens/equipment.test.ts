import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';
import { type PanelName, UIMrg } from '#core/Manager/UIMrg';
import type { Node } from '#engine/Scene/Node';
import { ScrollView } from '#engine/Widgets/ScrollView';
import { ItemType } from '#game/Config/Ids/ItemType';
import type { FabaoInfo } from '#game/Info/FabaoInfo';
import { BagMrg } from '#game/Manager/BagMrg';
import { HeroMrg } from '#game/Manager/HeroMrg';
import '#game/modules';
import { BagType } from '#game/Protocol/Bag';
import { wordsOf } from '#kit/reading/words';
import { GrowthVisit } from '#kit/visit/GrowthVisit';
import { TestWorld } from '#kit/world';
import { giftToArcher } from './giftToArcher';

const PANEL = 'FabaoPanel';
const PAPER_CROWN = 60011;
const LAUREL = 60013;
const OLD_CROWN = 60015;
const APRON = 60021;
const SHARDS = 210;
/** A special entry. */
const GLORY = 7118;

let world: TestWorld;
let player: GrowthVisit;

beforeAll(async () => {
  world = await TestWorld.open();
  player = new GrowthVisit(world);
  await world.order('chapter 12');
});

beforeEach(async () => {
  UIMrg.closeAll();
  await world.pass(1000);
  expect(player.takeTips()).toEqual([]);
});

afterAll(() => world.close());

const bag = () => BagMrg.ins.getItemsByType(ItemType.Fabao) as FabaoInfo[];
const worn = () => HeroMrg.ins.fabaos[0].fabao!;
const cellsIn = (panel: PanelName, list: string) =>
  player
    .node(panel, `${list}/view/content`)
    .children.filter(({ name, active }) => name === 'ItemCom' && active);
const cells = (list: string) => cellsIn(PANEL, list);
const isArrowShown = (cell: Node) => cell.find('imgArrow')!.active;

/** Puts on the first piece in the bag. */
async function wearFirst(): Promise<void> {
  await player.press(cells('bag/bag1/bag')[0]);
  await player.see('FabaoInfoPanel');
  await player.pressIn('FabaoInfoPanel', 'root/new/item/btnWear');
}

test('a piece is found, compared and put on, and the king fights with it', async () => {
  await player.show(PANEL, 0);
  expect(player.node(PANEL, 'bag/bag1/empty').active).toBe(true);
  for (const tab of [1, 2]) {
    await player.press(player.node(PANEL, 'bottom/layout').children[tab]);
    expect(player.words(PANEL)).toContain('还没有穿戴装备');
  }
  await player.pressIn(PANEL, 'refine/btnRefine');
  expect(player.takeTips()).toEqual(['精良及以上装备方可洗练']);
  await player.press(player.node(PANEL, 'bottom/layout').children[0]);

  const before = giftToArcher().atk;
  await world.give([PAPER_CROWN, LAUREL, APRON].map(id => [id, 1]));
  world.game.run(0.1);
  // The best first; all places are free.
  expect(cells('bag/bag1/bag').map(isArrowShown)).toEqual([true, true, true]);
  await player.reconnect(PANEL);
  await wearFirst();
  expect([worn().sid, bag().length]).toEqual([LAUREL, 2]);
  expect(cells('bag/bag1/bag').map(isArrowShown)).toEqual([false, true]);
  expect(giftToArcher().atk - before).toBeGreaterThanOrEqual(worn().atk);

  await world.give([[OLD_CROWN, 1]]);
  await player.press(cells('bag/bag1/bag')[0]);
  await player.reconnect('FabaoInfoPanel');
  const arrows = () =>
    ['current', 'new'].map(card => player.node('FabaoInfoPanel', `root/${card}/item/head/arrow`).active);
  expect(arrows()).toEqual([false, true]);
  await player.pressIn('FabaoInfoPanel', 'root/new/item/btnWear');
  expect(worn().sid).toBe(OLD_CROWN);
  await player.reconnect(PANEL);
  // What he wears has no other action.
  await player.press(player.node(PANEL, 'bag/fabaoslot').children[0]);
  expect(player.node('FabaoInfoPanel', 'root/new').active).toBe(false);
});

test('a place is strengthened to the end', async () => {
  await player.show(PANEL, 1);
  const [slot] = HeroMrg.ins.fabaos;
  const value = (name: string) => player.text(PANEL, `intensify/attrs/StageItem/layout/${name}`);
  const before = giftToArcher().atk;
  let steps = 0;
  for (; !slot.isMaxLevel; steps++) {
    if (!BagMrg.ins.checkUseItems(slot.consume, false)) {
      await player.pressIn(PANEL, 'intensify/btnUpgrade');
      expect([player.takeTips(), slot.level]).toEqual([[expect.stringMatching(/ 数量不足$/)], steps]);
      await world.give(slot.consume);
    }
    await player.reconnect(PANEL);
    const promised = value('txtNext');
    await player.pressTwiceIn(PANEL, 'intensify/btnUpgrade');
    expect([value('txtCurrent'), player.text(PANEL, 'intensify/attrs/layout/txtCurrent')]).toEqual([
      promised,
      `+${steps + 1}`,
    ]);
  }
  expect([steps, player.words(PANEL)]).toEqual([40, expect.arrayContaining(['已强化到最高级'])]);
  expect(player.node(PANEL, 'intensify/btnUpgrade').active).toBe(false);
  expect(giftToArcher().atk - before).toBeGreaterThanOrEqual(slot.data!.atk);
});

test('a piece is refined, its best entry locked, and a result taken', async () => {
  await player.show(PANEL, 2);
  const lines = (list: string) => player.node(PANEL, `refine/attrs/${list}/scrollView/view/content`).children;
  const lockOf = (line: Node) => line.find('imgLock')!;
  const namesOf = (list: string) => lines(list).map(line => wordsOf(line)[0]);
  const price = () => wordsOf(player.node(PANEL, 'refine/expend'));
  const piece = () => world.role.belongings.bag.find(({ id }) => id === worn().id)!.ext!;
  /** The results would otherwise be random. */
  const make = async (ext: Partial<FabaoInfo['ext'] & object>) => {
    Object.assign(piece(), ext);
    await world.reconnect();
    world.game.run(0.1);
  };

  await make({ rfId1: [6101], rfId2: [GLORY], lockId: [] });
  expect(lines('next')).toEqual([]);
  await player.pressIn(PANEL, 'refine/btnRefine');
  expect(player.takeTips()).toEqual([expect.stringMatching(/ 数量不足$/)]);
  await world.give([[SHARDS, 1000]]);

  const [[, usual]] = worn().refinePrice;
  await player.press(lockOf(lines('current')[1]));
  expect([player.takeTips(), worn().ext!.lockId]).toEqual([['成功锁定，洗练后词条保持不变'], [GLORY]]);
  expect(price()).toEqual([`1K/${3 * usual}`]);
  await player.reconnect(PANEL);

  await player.pressTwiceIn(PANEL, 'refine/btnRefine');
  expect([worn().ext!.rfc, worn().ext!.nrfId2]).toEqual([1, expect.arrayContaining([GLORY])]);
  await player.reconnect(PANEL);
  const special = lines('next')[worn().ext!.nrfId1!.length];
  await player.press(special);
  expect(worn().ext!.lockId, 'what is not taken yet has no lock').toEqual([GLORY]);

  // The game asks before it discards a special entry that is not locked.
  await make({ nrfId1: [], nrfId2: [GLORY, GLORY + 1] });
  HeroMrg.ins.fabaoRefineAlert = true;
  await player.pressIn(PANEL, 'refine/btnRefine');
  await player.see('FabaoRefineAlertPanel');
  await player.pressIn('FabaoRefineAlertPanel', 'root/bottom/btnCancel');
  expect(worn().ext!.rfc).toBe(1);
  await player.pressIn(PANEL, 'refine/btnRefine');
  await player.pressIn('FabaoRefineAlertPanel', 'root/toggle');
  await player.pressIn('FabaoRefineAlertPanel', 'root/bottom/btnConfirm');
  expect([worn().ext!.rfc, HeroMrg.ins.fabaoRefineAlert]).toEqual([2, false]);
  const results = namesOf('next');
  // A refusal leaves the button alive.
  await world.refuseNext();
  await player.pressIn(PANEL, 'refine/btnReplace');
  expect([player.takeTips().length, namesOf('next')]).toEqual([1, results]);
  await player.pressTwiceIn(PANEL, 'refine/btnReplace');
  expect([namesOf('current'), lines('next')]).toEqual([results, []]);
  await player.reconnect(PANEL);

  await player.press(lockOf(lines('current')[worn().ext!.rfId1!.length]));
  expect([player.takeTips(), worn().ext!.lockId]).toEqual([['成功取消锁定'], []]);
});

test('a bag of 300 pieces opens at once, is narrowed to a kind, and broken up', async () => {
  await world.give([
    [PAPER_CROWN, 150],
    [APRON, 149],
  ]);
  await player.show(PANEL, 0);
  const list = 'bag/bag1/bag';
  expect([bag().length, cells(list).length < 60]).toEqual([302, true]);
  player.node(PANEL, list).getComponent(ScrollView)!.scrollToBottom();
  await player.pressIn(PANEL, list);
  expect(UIMrg.isShowPanel('FabaoInfoPanel')).toBe(true);
  UIMrg.close('FabaoInfoPanel');

  await player.pressIn(PANEL, 'bag/bag1/btnFilter');
  await player.see('FabaoFilterPanel');
  await player.press(player.node('FabaoFilterPanel', 'root').children[4]);
  await player.pressIn(PANEL, 'bag/bag1/btnFenjie');
  await player.see('FabaoBreakupPanel');
  const aprons = bag().filter(({ kind }) => kind === 2);
  const gain = () => wordsOf(player.node('FabaoBreakupPanel', 'root/gain/layout'));
  expect(gain()).toEqual([String(2 * aprons.length)]);
  await player.press(cellsIn('FabaoBreakupPanel', 'root/bag')[0]);
  expect(gain()).toEqual([String(2 * aprons.length - 2)]);

  const stones = BagMrg.ins.getCount(209);
  await world.refuseNext();
  await player.pressIn('FabaoBreakupPanel', 'root/btnBreakup');
  expect([player.takeTips().length, BagMrg.ins.getCount(209)]).toEqual([1, stones]);
  await player.pressTwiceIn('FabaoBreakupPanel', 'root/btnBreakup');
  UIMrg.close('GainPanel');
  expect([BagMrg.ins.getCount(209) - stones, bag().filter(({ kind }) => kind === 2).length]).toEqual([
    2 * aprons.length - 2,
    1,
  ]);
});

test('the place that is strengthened stays the same when the one before it is filled', async () => {
  const crown = worn().id;
  world.role.belongings.bag.find(({ id }) => id === crown)!.t = BagType.Bag;
  await world.reconnect();
  const wear = async (piece: FabaoInfo) => {
    HeroMrg.ins.wearFabao(piece, null);
    await world.settle();
  };
  await wear(bag().find(({ kind }) => kind === 2)!);
  await player.show(PANEL, 1);
  await wear(BagMrg.ins.getItem(crown) as FabaoInfo);
  world.game.run(0.1);
  const levels = () => HeroMrg.ins.fabaos.slice(0, 2).map(({ level }) => level);
  await world.give(HeroMrg.ins.fabaos[1].consume);
  const [first] = levels();
  await player.pressIn(PANEL, 'intensify/btnUpgrade');
  expect(levels()).toEqual([first, 1]);
});
