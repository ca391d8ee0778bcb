import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';
import { ActorType } from '#core/Actor/ActorType';
import { UIMrg } from '#core/Manager/UIMrg';
import { Command } from '#core/Net/Command';
import { seededRandom } from '#engine/Math/seededRandom';
import '#game/modules';
import { BattleCfg } from '#game/Config/BattleCfg';
import { ItemId } from '#game/Config/Ids/ItemId';
import { CardBattleInfo } from '#game/Info/CardBattleInfo';
import { SceneMrg } from '#game/Manager/SceneMrg';
import type { GridItemCom } from '#game/Module/Battle/Com/GridItemCom';
import type { RobotOpr } from '#game/Module/Battle/Operation/RobotOpr';
import type { BoardCell } from '#game/Scene/BoardCell';
import { PathType } from '#game/Utils/AStar';
import { scorePlace } from '#game/Utils/scorePlace';
import { Beginner } from '#kit/battle/Beginner';
import { openBattles } from '#kit/battle/openBattles';
import { TestWorld } from '#kit/world';

const ARENA = 6001;

let world: TestWorld;
let robot: RobotOpr;

beforeAll(async () => {
  world = await TestWorld.open();
  world.game.random = seededRandom(1);
  world.server.world.random = seededRandom(1);
  openBattles();
  await world.give([[ItemId.ArenaTicket, 9]]);
});

beforeEach(async () => {
  UIMrg.close('BattlePanel');
  await world.ask(Command.ArenaMatchReq);
  const { role } = (await world.ask(Command.ArenaSelectRivalReq, { idx: 0 }))!;
  SceneMrg.ins.enterScene(ARENA, role);
  await world.until(() => UIMrg.isShowPanel('BattlePanel'), 'the battle');
  robot = UIMrg.getPanel('BattlePanel')!.battle!['operations'][2] as RobotOpr;
});

afterAll(() => world.close());

const cells = () => robot.grid.flat();
const towers = () =>
  [...new Set(cells().map(({ tower }) => tower))].filter(tower => tower?.type === ActorType.Card);
const piece = (cardId: number, level = 1) => {
  const info = CardBattleInfo.create(BattleCfg.ins.getDataByLevel(cardId, level)!);
  info.setCamp(2);
  return info;
};

test('a place is worth what is seen of the road from it, and most on the way of the monsters', () => {
  const cell = (row: number, col: number) => ({ row, col }) as BoardCell;
  const [place, beside] = [cell(4, 3), cell(5, 3)];
  const road = [cell(4, 5), cell(2, 3), cell(9, 9)];
  const path = { type: PathType.Everything, path: [cell(0, 0), place, cell(0, 2)] };
  expect(scorePlace([place], road, [])).toBe(4 * 98 + 2 * 98);
  expect(scorePlace([place], road, [path])).toBe(588 * 200);
  expect(scorePlace([place, beside], road, [path])).toBe(588 * 200 + 2 * 97);
});

test('it spends its money, then makes a move every second or two, and is ready after the last', () => {
  const { game } = world;
  const due = robot['pieces'].length + robot['lands'].length;
  expect(due % 3).toBe(0);
  expect(due).toBeGreaterThan(0);
  const start = game.now;
  const times: number[] = [];
  robot.on('OperationEvent_DrawPath', () => times.push((game.now - start) / 1000), times);
  while (!robot.isReady) game.step();
  const end = (game.now - start) / 1000;
  expect(end).toBeGreaterThanOrEqual(due + 1 - 0.1);
  expect(end).toBeLessThan(2 * (due + 1) + 0.5);
  expect(towers().length).toBeGreaterThan(0);
  // Moves that only open land or merge do not redraw the path.
  const gaps = times.map((time, index) => time - (times[index - 1] ?? 0));
  expect(Math.min(...gaps)).toBeGreaterThan(0.9);
  const road = new Set(robot['road']);
  expect(cells().filter(cell => road.has(cell) && cell.tower?.type === ActorType.Card)).toEqual([]);
});

test('where nothing fits it opens land, then raises a tower, then merges what it holds', () => {
  const [first, second] = [102, 105];
  const free = () => cells().filter(cell => cell.isOpen && !cell.data && !robot['road'].includes(cell));
  const tower = robot.addTower(piece(first), [free().find(() => true) as GridItemCom]);
  for (const cell of free()) cell.setOpen(false, false);
  const land = BattleCfg.ins.getListByType(0).find(({ gridCount }) => gridCount === 1)!;
  Object.assign(robot, {
    pieces: [piece(second), piece(first), piece(second)],
    lands: [CardBattleInfo.create(land)],
  });
  const open = cells().filter(({ isOpen }) => isOpen).length;
  const held = () => robot['pieces'].map(({ cardId, battleLevel }) => `${cardId}.${battleLevel}`).join(' ');

  // A piece of land for one is too small for a tower of two cells.
  robot['move']();
  expect([cells().filter(({ isOpen }) => isOpen).length, robot['lands'].length]).toEqual([open + 1, 0]);
  for (const cell of free()) cell.setOpen(false, false);
  robot['move']();
  expect([tower.info.battleLevel, held()]).toEqual([2, '105.1 105.1']);
  robot['move']();
  expect(held()).toBe('105.2');
});

test('no clock runs while boosts are picked, however fast the wave was', async () => {
  const panel = UIMrg.getPanel('BattlePanel')!;
  for (const side of panel.battle!['operations']) side.startReady();
  world.game.run(1);
  expect(panel.isBattle).toBe(true);
  panel.battle!['onWaveCleared']();
  await world.until(() => UIMrg.isShowPanel('SoulCardPanel'), 'the boosts');
  expect(panel.battle!['display'].clock['time'].node.active).toBe(false);
});

// With bad luck, one side falls before the other has to merge. Then the test is repeated.
test('a beginner fights it to the end', { retry: 3 }, async () => {
  const player = new Beginner(async seconds => {
    world.game.run(seconds);
    await world.settle();
  });
  const most = { towers: 0, level: 0 };
  robot.on(
    'OperationEvent_DrawPath',
    () => {
      most.towers = Math.max(most.towers, towers().length);
      most.level = Math.max(
        most.level,
        ...towers().map(tower => (tower!.info as CardBattleInfo).battleLevel),
      );
    },
    most,
  );
  // With 0 points, a defeat would have no effect.
  world.role.arena.points = 100;
  await player.play();
  const result = UIMrg.getPanel('BattleResultPanel')!.getData()!;
  expect(result.ap, 'points are won or lost').not.toBe(0);
  expect(most.towers).toBeGreaterThan(10);
  expect(most.level, 'it merges').toBeGreaterThan(1);
});
