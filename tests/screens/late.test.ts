import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';
import { UIMrg } from '#core/Manager/UIMrg';
import { ChapterCfg } from '#game/Config/ChapterCfg';
import { ChapterType } from '#game/Config/Ids/ChapterType';
import { FuncShopType } from '#game/Config/Ids/FuncShopType';
import { HeroMrg } from '#game/Manager/HeroMrg';
import { SceneMrg } from '#game/Manager/SceneMrg';
import { StoreMrg } from '#game/Manager/StoreMrg';
import { TeamMrg } from '#game/Manager/TeamMrg';
import '#game/modules';
import { RecruitType } from '#game/Protocol/Team';
import { openBattles } from '#kit/battle/openBattles';
import { clearScreen } from '#kit/showSample';
import { tap } from '#kit/visit/tap';
import { Visit } from '#kit/visit/Visit';
import { TestWorld } from '#kit/world';

/*
 * Players who go on before the server has answered. It cannot answer until a test waits, however much game time passes.
 */

let world: TestWorld;
let visit: Visit;

beforeAll(async () => {
  world = await TestWorld.open();
  visit = new Visit(world);
  openBattles();
  const wealth = ['1 50000', '7 50000', '32 5', '209 5000', '210 5000', '60035 1'];
  for (const order of ['chapter 12', ...wealth.map(item => `additem ${item}`)]) await world.order(order);
  await visit.fillLineup();
  await world.order('wear');
});
beforeEach(clearScreen);
afterAll(() => world.close());

const press = (...[panel, path]: Parameters<Visit['node']>) => {
  tap(visit.node(panel, path));
  world.game.run(0.5);
};
const isOpen = (...panels: Parameters<typeof UIMrg.isShowPanel>[0][]) => panels.map(UIMrg.isShowPanel);

test('a purchase costs what its popup says, also when the one before is answered late', async () => {
  const good = StoreMrg.ins
    .getFuncShopDatas(FuncShopType.Arena)!
    .find(({ discountLimit }) => discountLimit > 0)!;
  await visit.show('BuyItemPanel', good);
  press('BuyItemPanel', 'root/btnBuy');
  UIMrg.show('BuyItemPanel', good);
  await world.settle();
  expect(visit.text('BuyItemPanel', 'root/btnBuy/Background/cost/txtCost')).toBe(String(good.price));
});

test('entries that nobody has seen yet do not replace those of a piece', async () => {
  const piece = () => HeroMrg.ins.fabaos[2].fabao!;
  await visit.show('FabaoPanel', 2);
  HeroMrg.ins.refineFabao(piece().id);
  await world.settle();
  HeroMrg.ins.fabaoRefineAlert = false;
  const before = piece().ext!.rfId1;
  press('FabaoPanel', 'refine/btnRefine');
  press('FabaoPanel', 'refine/btnReplace');
  await world.settle();
  expect([piece().ext!.rfc, piece().ext!.rfId1]).toEqual([2, before]);
});

test('the result of a battle that comes late leaves no screen over the next battle', async () => {
  const floors = ChapterCfg.ins.getDungeon(ChapterType.Forge)!;
  SceneMrg.ins.enterScene(floors[0].id);
  await visit.see('BattlePanel');
  UIMrg.getPanel('BattlePanel')!.battle!.quit();
  world.game.run(6);
  press('AlertPanel', 'root/bottom/btnCancel');
  SceneMrg.ins.enterScene(1);
  await world.until(() => UIMrg.getPanel('BattlePanel')!.battle?.chapter.id === 1, 'the next battle');
  await world.settle();
  expect(isOpen('BattlePanel', 'DungeonInfoPanel', 'ChapterPanel')).toEqual([true, false, false]);
});

test('a room can be left before it is there, but not once its battle has been called', async () => {
  UIMrg.show('MatchingPanel', ChapterCfg.ins.teams[0]);
  await world.until(() => UIMrg.isShowPanel('MatchingPanel'), 'the room');
  press('MatchingPanel', 'root/btnCancel');
  await world.settle();
  expect([TeamMrg.ins.data, ...isOpen('MatchingPanel')]).toEqual([null, false]);

  await visit.show('MatchingPanel', ChapterCfg.ins.teams[0]);
  TeamMrg.ins.recruit(TeamMrg.ins.data!.id, RecruitType.Public);
  for (let time = 0; time < 60 && TeamMrg.ins.data!.members.length < 2; time++) await world.pass(1000);
  press('MatchingPanel', 'root/btnBattle');
  press('MatchingPanel', 'root/btnCancel');
  await visit.see('BattlePanel');
  await world.settle();
  expect(UIMrg.getPanel('BattlePanel')!.battle!.selfOpr).not.toBeNull();
});
