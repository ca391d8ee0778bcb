import { beforeEach, expect, test, vi } from 'vitest';
import { ActorType } from '#core/Actor/ActorType';
import { Skeleton } from '#engine/Motion/Skeleton';
import { CardActor } from '#game/Actor/CardActor';
import type { HeroActor } from '#game/Actor/HeroActor';
import { StarChartActor } from '#game/Actor/StarChartActor';
import { BattleCfg } from '#game/Config/BattleCfg';
import { SkillCfg } from '#game/Config/SkillCfg';
import { CardBattleInfo } from '#game/Info/CardBattleInfo';
import { CardInfo } from '#game/Info/CardInfo';
import { PlayerMrg } from '#game/Manager/PlayerMrg';
import { RoleMrg } from '#game/Manager/RoleMrg';
import type { GridItemCom } from '#game/Module/Battle/Com/GridItemCom';
import {
  isCloseArea,
  isEmptyArea,
  isMoveArea,
  isSelfArea,
  isUpgradeArea,
} from '#game/Module/Battle/Operation/areaRules';
import { RoleOpr } from '#game/Module/Battle/Operation/RoleOpr';
import { Battlefield } from '#kit/battle/battlefield';
import { battleView, layBoard, place } from '#kit/battle/board';

const NINJA = 106;
const ARCHER = 104;
const DRUMMER = 114;

class Player extends RoleOpr {
  protected override readonly flagPath = 'myInfo';
}

let field: Battlefield;
let player: Player;
let board: readonly (readonly GridItemCom[])[];

beforeEach(() => {
  player?.destroy();
  field = new Battlefield({ chapter: 1 });
  const view = battleView();
  layBoard(field, view.find('scrollView/view/content/grid')!);
  player = Player.create(view);
  player.info = RoleMrg.ins.getMySelf();
  player.scene = field.scene;
  player.setChapter(field.scene.chapter);
  board = player.grid;
});

const itemOf = (cardId: number, level = 1) =>
  CardBattleInfo.create(BattleCfg.ins.getDataByLevel(cardId, level)!, CardInfo.create(cardId, 1));

function build(item: CardBattleInfo, ...cells: GridItemCom[]): CardActor {
  const card = CardActor.create(PlayerMrg.ins.rid, item);
  place(field, card, item, cells);
  return card;
}

const free = (isOpen: boolean) => board.flat().filter(cell => cell.isOpen === isOpen && !cell.data);

test('a cell holds a tower, and ends it', () => {
  const [left, right, other] = free(true);
  const tower = build(itemOf(NINJA), left, right);
  field.run(0.2);
  expect([left.weight, tower.team, left.land.scale, other.land.scale]).toEqual([1e6, left.team, 0, 1]);
  tower.active = false;
  expect(left.weight, 'a fallen tower bars no way').toBe(0);

  left.data = null;
  right.data = null;
  field.run(0.2);
  expect([tower.isValid, left.tower, left.land.scale, right.land.scale]).toEqual([false, null, 1, 1]);

  const next = build(itemOf(NINJA), left);
  left.setOpen(false);
  field.run(0.2);
  expect([next.isValid, left.isOpen, left.land.scale]).toEqual([false, false, 0]);
  left.tower = build(itemOf(NINJA), other);
  expect(left.tower, 'nobody stands on closed land').toBeNull();
});

test('a tower that is dragged and let go flies home', () => {
  const [cell] = free(true);
  const tower = build(itemOf(NINJA), cell);
  field.run(0.2);
  const home = tower.entity.toWorld();
  const { parent } = tower.entity;
  expect(cell.canDrag).toBe(true);
  cell.startDrag();
  cell.onDrag({ x: 300, y: 500 });
  expect([tower.entity.toWorld(), cell.isDraging]).toEqual([{ x: 300, y: 500 }, true]);
  expect(tower.entity.live, 'seen in the fingers').toBe(true);
  field.run(0.2);
  expect(cell.land.scale, 'the ground beneath it').toBe(1);
  cell.reset();
  field.run(0.3);
  expect([tower.entity.toWorld(), tower.entity.parent, cell.isDraging]).toEqual([home, parent, false]);
  expect([cell.itemNode.parent, cell.land.scale]).toEqual([cell.view, 0]);

  const { position } = tower.entity;
  cell.startDrag();
  cell.reset();
  parent!.scale = 0.7;
  field.run(0.3);
  expect(tower.entity.position, 'a wave has begun meanwhile').toEqual(position);
  parent!.scale = 1;

  cell.enabled = false;
  cell.selected = true;
  expect([cell.canDrag, cell.selected, cell.check(home)]).toEqual([false, false, false]);
  const king = field.scene.heroGrids[0] as GridItemCom;
  expect([king.tower!.type, king.canDrag]).toEqual([ActorType.Hero, false]);
});

test('an item covers the cells around its centre, or none', () => {
  const [[a, b], [c, d]] = board;
  const square = [
    [1, 1],
    [1, 1],
  ];
  const centreOf = (...cells: GridItemCom[]) => a.view.parent!.toWorld(player.calcLocation(cells));
  expect(player.getOverItems(centreOf(a, d), square)).toEqual([a, b, c, d]);
  expect(
    player.getOverItems(centreOf(a, d), [
      [0, 1],
      [1, 0],
    ]),
  ).toEqual([b, c]);
  const edge = centreOf(board[0].at(-1)!);
  expect(player.getOverItems({ x: edge.x + 40, y: edge.y - 40 }, square), 'beyond the edge').toBeNull();
  b.enabled = false;
  expect(player.getOverItems(centreOf(a, d), square), 'over a cell that is out of play').toBeNull();
});

test('what may be done where', () => {
  const [open, ownPlace, samePlace, topPlace, strangerPlace] = free(true);
  const [closed] = free(false);
  const item = itemOf(NINJA);
  build(item, ownPlace);
  build(itemOf(NINJA), samePlace);
  const top = itemOf(NINJA);
  while (top.upgrade());
  build(top, topPlace);
  build(itemOf(ARCHER), strangerPlace);
  const obstacle = board.flat().find(({ tower }) => tower?.type === ActorType.Obstacle)!;
  const king = field.scene.heroGrids[0] as GridItemCom;

  const rules = (...cells: GridItemCom[]) =>
    [
      isCloseArea(cells) && 'open land',
      isEmptyArea(cells) && 'place',
      isSelfArea(cells, item) && 'stay',
      isMoveArea(cells) && 'displace',
      isUpgradeArea(cells, ownPlace, item) && 'merge',
    ].filter(Boolean);
  expect(rules(closed)).toEqual(['open land']);
  expect(rules(open)).toEqual(['place', 'displace']);
  expect(rules(closed, open)).toEqual([]);
  expect(rules(ownPlace)).toEqual(['stay', 'displace']);
  expect(rules(samePlace)).toEqual(['displace', 'merge']);
  expect(rules(strangerPlace)).toEqual(['displace']);
  expect([rules(obstacle), rules(king)]).toEqual([[], []]);
  expect(isUpgradeArea([topPlace], ownPlace, top), 'there is no higher level').toBe(false);
});

test('displaced items fly back into the hand, each to its place in the row', () => {
  const [a, b, c] = free(true);
  const [wide, small] = [itemOf(NINJA), itemOf(ARCHER)];
  build(wide, a, b);
  build(small, c);
  field.run(0.1);
  expect(player.checkItems([b, c])).toEqual([a, b, c]);
  field.run(0.5);
  expect([a.data, b.data, c.data]).toEqual([null, null, null]);
  expect(player.items.map(({ data }) => data)).toEqual([wide, small]);
  expect(player.items.map(({ view }) => view.x)).toEqual([-95, 95]);
  for (const { itemNode, view } of player.items) expect(itemNode.parent).toBe(view);

  const first = player.insertItem(itemOf(NINJA), player.items[0].view.toWorld({ x: -1, y: 0 }));
  expect(player.items[0]).toBe(first);
  for (let more = 5; more > 0; more--) player.insertItem(itemOf(NINJA));
  const xs = player.items.map(({ view }) => view.x);
  expect(player.items.length).toBe(8);
  field.run(0.5);
  expect(xs.at(-1), 'they overlap where there is no room').toBe(262.5);
});

test('every wave finds the towers whole again, with a side that is not ready yet', () => {
  const [cell] = free(true);
  const tower = build(itemOf(NINJA), cell);
  player.startReady();
  player.startBattle();
  expect([player.isReady, tower.isBattled]).toEqual([true, true]);
  tower.hurt(10);
  player.stopBattle();
  tower.hp -= 5;
  const wave = { round: 2 } as Parameters<Player['setRound']>[0];
  player.setRound(wave);
  expect([player.isReady, tower.isBattled, tower.hp]).toEqual([false, false, tower.hpMax]);
  tower.hp -= 5;
  player.setRound(wave);
  expect(tower.hp, 'the same wave changes nothing').toBe(tower.hpMax - 5);
});

test('towers that strengthen their neighbours mark the cells around them', () => {
  const rows = board.slice(5, 8).map(row => row.slice(2, 5));
  const cells = rows.flat();
  for (const cell of cells) {
    cell.data = null;
    cell.setOpen(true, false);
  }
  const [corner, , , , middle] = cells;
  const tower = build(itemOf(DRUMMER), middle);
  build(itemOf(DRUMMER), corner);
  field.run(0.1);
  expect(middle.getSpecialSkill()?.data?.range).toBe(1);
  const cast = vi.spyOn(field.scene, 'cast');
  tower.freeze = true;
  player.checkGridEffect();
  expect([cast.mock.calls.length, tower.freeze]).toEqual([2, false]);
  field.run(0.2);
  const layer = middle.gridEffect!;
  const glowAt = ({ x, y }: GridItemCom) =>
    layer.children.find(node => node.x === x && node.y === y)?.getComponent(Skeleton)?.current?.animation;
  expect([corner, middle, cells[1], cells[8]].map(glowAt)).toEqual(['lv2', 'lv2', 'lv2', 'lv1']);

  middle.data = null;
  player.checkGridEffect();
  expect([glowAt(corner), glowAt(cells[8])]).toEqual(['lv1', undefined]);
});

test('a king with a star chart has it over the middle of his board', () => {
  const king = field.scene.heroGrids[0].tower as HeroActor;
  player.hero = king;
  field.run(0.1);
  const charts = () => field.scene.actors.filter(actor => actor instanceof StarChartActor);
  expect(charts(), 'nothing to cast').toEqual([]);
  const triggered = SkillCfg.ins.list.find(({ type }) => type === 6)!;
  king.addSkill(triggered.id);
  player.hero = king;
  field.run(0.1);
  const [chart] = charts();
  expect(chart.entity.position).toEqual({ x: board[4][4].x, y: board[4][4].y });
  expect(chart.getSkillById(triggered.id)).not.toBeNull();
});
