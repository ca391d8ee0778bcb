import { afterAll, beforeAll, expect, test } from 'vitest';
import { UIMrg } from '#core/Manager/UIMrg';
import { Command } from '#core/Net/Command';
import { Button } from '#engine/Widgets/Button';
import { ChapterCfg } from '#game/Config/ChapterCfg';
import { ItemId } from '#game/Config/Ids/ItemId';
import { BagMrg } from '#game/Manager/BagMrg';
import { PlayerMrg } from '#game/Manager/PlayerMrg';
import '#game/modules';
import { openBattles } from '#kit/battle/openBattles';
import { wordsOf } from '#kit/reading/words';
import { Visit } from '#kit/visit/Visit';
import { TestWorld } from '#kit/world';

const FIRST_FLOOR = 4001;

let world: TestWorld;
let visit: Visit;

beforeAll(async () => {
  world = await TestWorld.open();
  visit = new Visit(world);
  openBattles();
});

afterAll(() => world.close());

const doors = () => visit.node('DungeonsPanel', 'scrollView/view/content').children;
const gold = () => BagMrg.ins.getCount(ItemId.Gold);

test('a dungeon opens when its chapter lies behind the player', async () => {
  await world.order('chapter 4');
  await visit.show('DungeonsPanel');
  expect(doors().map(wordsOf)).toEqual([
    ['金库大劫案', '剩余次数:2'],
    ['锻炉深处', '剩余次数:2', '通过第4章开启'],
    ['星落谷', '剩余次数:2', '通过第6章开启'],
    ['灵兽果园', '剩余次数:2', '通过第8章开启'],
  ]);
  await visit.press(doors()[1]);
  expect(UIMrg.isShowPanel('DungeonInfoPanel')).toBe(false);

  await world.order('chapter 5');
  UIMrg.close('DungeonsPanel');
  await visit.show('DungeonsPanel');
  expect(wordsOf(doors()[1])).toEqual(['锻炉深处', '剩余次数:2']);
});

test('a floor is fought for, and then swept as often as there are sweeps and tickets', async () => {
  const sweep = () => visit.pressIn('DungeonInfoPanel', 'layout/btnSweep');
  const look = () => ({
    floor: visit.text('DungeonInfoPanel', 'dibantu/txtName'),
    left: Number(visit.text('DungeonInfoPanel', 'layout/btnSweep/txtTime').match(/>(\d+)</)![1]),
    canSweep: visit.node('DungeonInfoPanel', 'layout/btnSweep').getComponent(Button)!.interactable,
  });
  await visit.fillLineup(20);
  await visit.press(doors()[0]);
  await visit.see('DungeonInfoPanel');
  expect(look()).toEqual({ floor: '金库大劫案 1层', left: 2, canSweep: false });

  await visit.pressIn('DungeonInfoPanel', 'layout/btnBattle');
  await visit.fight();
  expect(visit.lastWon).toBe(true);
  await visit.see('DungeonInfoPanel');
  expect(look()).toEqual({ floor: '金库大劫案 2层', left: 2, canSweep: true });

  const [[, reward]] = ChapterCfg.ins.getData(FIRST_FLOOR)!.reward1;
  await world.give([[ItemId.SweepTicket, 1]]);
  const before = gold();
  for (const left of [2, 1, 0]) {
    await visit.pressTwiceIn('DungeonInfoPanel', 'layout/btnSweep');
    expect(look()).toEqual({ floor: '金库大劫案 2层', left, canSweep: left > 0 });
  }
  await sweep();
  expect(gold() - before).toBe(3 * reward);

  await world.pass(24 * 3600_000);
  expect(look()).toMatchObject({ left: 2, canSweep: true });
  await world.order(`power -${PlayerMrg.ins.power}`);
  await sweep();
  await visit.see('BuyVitPanel');
  expect(look().left).toBe(2);
  UIMrg.close('BuyVitPanel');

  await visit.pressIn('DungeonInfoPanel', 'bottom/btnExit');
  expect(UIMrg.isShowPanel('DungeonsPanel')).toBe(true);
});

test('the last floor, once beaten, brings what the screen shows: no more than a sweep', async () => {
  const floors = ChapterCfg.ins.getDungeon(ChapterCfg.ins.getData(FIRST_FLOOR)!.type)!;
  const { id, reward, reward1 } = floors.at(-1)!;
  await world.order(`chapter ${id}`);
  await world.order('power 50');
  for (const goods of [reward, reward1]) {
    await visit.show('DungeonInfoPanel', floors);
    expect(PlayerMrg.ins.getDungeonPart(floors[0].type)).toBe(floors.length);
    const shown = visit.node('DungeonInfoPanel', 'scrollView/view/content/awards/ndLayout').children;
    expect(shown.length).toBe(goods.length);
    await world.ask(Command.FbStartReq, { sid: id });
    const end = await world.ask(Command.FbEndReq, { sid: id, win: 1, round: 4, harm: 0 });
    expect(end!.list).toEqual(goods.map(([sid, c]) => ({ sid, c })));
    await world.pass(24 * 3600_000);
  }
});
