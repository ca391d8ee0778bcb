import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { ActorType } from '#core/Actor/ActorType';
import { UIMrg } from '#core/Manager/UIMrg';
import { GeneralTips } from '#core/Module/Tips/GeneralTips';
import type { VideoCallback } from '#core/Sdks/AbsSDK';
import { GameSDK } from '#core/Sdks/GameSDK';
import { engine } from '#engine/Engine';
import type { Node } from '#engine/Scene/Node';
import { Button } from '#engine/Widgets/Button';
import { PetActor } from '#game/Actor/PetActor';
import type { CardBattleInfo } from '#game/Info/CardBattleInfo';
import { AdMrg } from '#game/Manager/AdMrg';
import { PetMrg } from '#game/Manager/PetMrg';
import { PlayerMrg } from '#game/Manager/PlayerMrg';
import { SettingMrg } from '#game/Manager/SettingMrg';
import { SyncMrg } from '#game/Manager/SyncMrg';
import type { GridItemCom } from '#game/Module/Battle/Com/GridItemCom';
import type { PetSkillItemCom } from '#game/Module/Battle/Com/PetSkillItemCom';
import { SyncType } from '#game/Protocol/BattleSync';
import { Builder, type Item, textOf } from '#kit/battle/builder';
import { middleOf } from '#kit/battle/middleOf';
import { openBattles } from '#kit/battle/openBattles';
import { tap } from '#kit/visit/tap';
import { TestWorld } from '#kit/world';

const ARCHER: Item = [102, 1];
const MONK: Item = [104, 1];
/** Two cells, side by side. */
const CANNON: Item = [105, 1];
/** The last battle level. */
const TOP = 6;
const SUNFLOWER: Item = [100, 1];
/** A piece of land, and one of two cells side by side. */
const ACRE = 1;
const FIELD = 2;

let world: TestWorld;
let builder: Builder;
const told = vi.spyOn(SyncMrg.prototype, 'addSync');

beforeAll(async () => {
  world = await TestWorld.open();
  openBattles();
  // Popups after the login would take the first touch.
  UIMrg.closeAll();
  PlayerMrg.ins.blockingTips = 0;
});

beforeEach(async () => {
  builder = await Builder.open(world, 1);
  told.mockClear();
});

afterAll(() => world.close());

const changes = () =>
  (told.mock.calls as unknown[] as [SyncType, object[]][]).flatMap(([type, data]) =>
    type === SyncType.GridChange ? data : [],
  );
const at = ({ col: c, row: r }: GridItemCom) => ({ c, r });
const level = (battleLevel: number): Item => [ARCHER[0], battleLevel];
const money = () => builder.side.purse.money;
const button = (path: string) => UIMrg.getPanel('BattlePanel')!.getNode(path)!;

test('a hero is built where there is room, and flies back from where there is none', () => {
  builder.deal(ARCHER, MONK, ARCHER);
  const [cell] = builder.free();
  const king = builder.side.hero!.gridItems[0] as GridItemCom;
  const [wild] = builder.free(false);
  for (const refused of wild ? [king, wild] : [king]) {
    builder.drag(builder.hand(0), middleOf(refused));
    expect([builder.handText, changes()]).toEqual(['102.1 104.1 102.1', []]);
  }
  expect(builder.side.items.map(({ view, itemNode }) => [view.x, itemNode.x])).toEqual([
    [-190, 0],
    [0, 0],
    [190, 0],
  ]);

  builder.drag(builder.hand(0), middleOf(cell));
  const tower = cell.tower!;
  expect([builder.handText, textOf(cell.data), tower.type]).toEqual(['104.1 102.1', '102.1', ActorType.Card]);
  const { x, y } = cell.position;
  expect(tower.entity.position).toEqual({ x, y });
  expect(changes()).toEqual([{ id: 102, aid: tower.id, lv: 1, x, y, grid: [at(cell)] }]);
});

test('what is held over the board shows its reach, where it fits, and with what it merges', () => {
  const [first, second] = builder.free();
  builder.build(ARCHER, first);
  builder.deal(ARCHER, MONK, ARCHER);
  const marks = () =>
    builder.side.grid.flat().flatMap(cell => {
      const refuses = cell.view.find('imgCanNot')!.active;
      return cell.selected || refuses ? [`${cell.col},${cell.row} ${refuses ? 'no' : 'yes'}`] : [];
    });
  const isMarked = ({ tower }: { tower: { model: Node | null } | null }) =>
    tower!.model!.find('remind')!.active;
  const range = button('scrollView/view/content/towerScope');

  const spot = middleOf(second);
  builder.lift(builder.hand(0), spot);
  expect(marks()).toEqual([`${second.col},${second.row} yes`]);
  expect([range.active, range.toWorld()]).toEqual([true, spot]);
  const [own, monk, twin] = builder.side.items;
  expect([first, own, monk, twin].map(isMarked)).toEqual([true, false, false, true]);
  engine.touch.cancel(1);
  builder.rest();
  expect([marks(), range.active, isMarked(first), isMarked(twin)]).toEqual([[], false, false, false]);

  builder.deal(ARCHER, ARCHER);
  const [held, locked] = builder.side.items;
  locked.hasAdVideo = true;
  builder.lift(builder.hand(0), { x: 360, y: 1270 });
  expect(isMarked(locked), 'it shows what a video would bring').toBe(true);
  engine.touch.cancel(1);
  builder.deal(MONK);
  expect([builder.handText, held.itemNode.scale], 'dealt while the old item flew back').toEqual(['104.1', 1]);
});

test.each<[string, Item, Item, string, string]>([
  ['merges with its like', level(1), level(1), '102.2', ''],
  ['takes the place of another level', level(1), level(2), '102.1', '102.2'],
  ['takes the place of one that cannot rise', level(TOP), level(TOP), `102.${TOP}`, `102.${TOP}`],
  ['takes the place of another hero', level(1), MONK, '102.1', '104.1'],
])('dropped on a tower, a hero %s', (_what, dropped, standing, board, hand) => {
  const [cell] = builder.free();
  builder.build(standing, cell);
  builder.deal(dropped);
  builder.drag(builder.hand(0), middleOf(cell));
  expect([textOf(cell.data), builder.handText]).toEqual([board, hand]);
  expect(textOf(cell.tower!.info)).toBe(board);
});

test('a wide tower displaces two, and a partner hears of it in order', () => {
  const [left, right] = builder.freePair();
  builder.build(ARCHER, left);
  builder.build(MONK, right);
  builder.deal(CANNON);
  builder.drag(builder.hand(0), middleOf(left, right));
  expect([textOf(left.data), left.tower === right.tower, builder.handText]).toEqual([
    '105.1',
    true,
    '102.1 104.1',
  ]);
  expect(changes()).toMatchObject([
    { id: 0, grid: [at(left), at(right)] },
    { id: 105, lv: 1, grid: [at(left), at(right)] },
  ]);
});

test('towers move, merge, come back to the hand, and tell about themselves when they are tapped', () => {
  const [from, to, other] = builder.free();
  builder.build(ARCHER, from);
  builder.build(ARCHER, other);
  const start = middleOf(from);

  builder.drag(start, { x: start.x + 8, y: start.y });
  expect([UIMrg.isShowPanel('BattleAttrPanel'), textOf(from.data), changes()]).toEqual([true, '102.1', []]);
  builder.drag(start, middleOf(to));
  expect(textOf(from.data), 'a popup covers the board').toBe('102.1');
  UIMrg.close('BattleAttrPanel');

  builder.drag(start, { x: start.x + 11, y: start.y });
  expect([UIMrg.isShowPanel('BattleAttrPanel'), changes()], 'let go on its own place').toEqual([false, []]);

  builder.drag(start, middleOf(to));
  expect([from, to].map(cell => textOf(cell.data))).toEqual(['-', '102.1']);
  expect(changes()).toMatchObject([
    { id: 0, grid: [at(from)] },
    { id: 102, grid: [at(to)] },
  ]);
  told.mockClear();
  builder.drag(middleOf(to), middleOf(other));
  expect([to, other].map(cell => textOf(cell.data))).toEqual(['-', '102.2']);
  expect(changes()).toEqual([
    { id: 102, lv: 2, grid: [at(other)] },
    { id: 0, grid: [at(to)] },
  ]);

  told.mockClear();
  builder.deal(MONK, level(2));
  builder.side.canBarMerge = false;
  builder.drag(middleOf(other), builder.hand(1));
  expect([textOf(other.data), builder.handText]).toEqual(['102.2', '104.1 102.2']);
  builder.side.canBarMerge = true;
  builder.drag(middleOf(other), builder.hand(1));
  expect([textOf(other.data), builder.handText]).toEqual(['-', '104.1 102.3']);
  expect(changes()).toEqual([{ id: 0, grid: [at(other)] }]);

  builder.build(ARCHER, other);
  const gap = builder.hand(0);
  builder.drag(middleOf(other), { x: gap.x - 120, y: gap.y });
  expect(builder.handText).toBe('102.1 104.1 102.3');
  const { items } = builder.side;
  expect(items.map(({ view }) => view.x)).toEqual([-190, 0, 190]);
});

test('land is opened where it is closed', async () => {
  builder = await Builder.open(world, 2);
  const [left, right] = builder.freePair(false);
  const [open] = builder.free();
  builder.deal(ACRE, FIELD);
  told.mockClear();
  builder.drag(builder.hand(0), middleOf(open));
  expect(builder.handText).toBe('1.1 2.1');
  builder.drag(builder.hand(1), middleOf(left, right));
  expect([left.isOpen, right.isOpen, left.land.scale, builder.handText]).toEqual([true, true, 1, '1.1']);
  expect(changes()).toEqual([{ id: 1, grid: [left, right].map(cell => ({ id: 1, ...at(cell) })) }]);

  builder.deal(SUNFLOWER);
  const [wild] = builder.free(false);
  builder.lift(builder.hand(0), middleOf(open));
  expect(wild.empty, 'whoever plants sees what could be opened').toBe(true);
  engine.touch.end(1, middleOf(open));
  expect([wild.empty, textOf(open.data)]).toEqual([false, '100.1']);
});

test('summons cost sunlight, which sunflowers and videos give', () => {
  const summon = button('bottom/btnSummon');
  builder.side.purse.money = 25;
  tap(summon);
  tap(summon);
  builder.rest();
  expect([money(), builder.side.items.length], 'a double tap').toEqual([15, 3]);
  tap(summon);
  builder.rest();
  tap(summon);
  builder.rest();
  expect([money(), UIMrg.isShowPanel('BuyMoneyPanel')]).toEqual([5, true]);
  tap(UIMrg.getPanel('BuyMoneyPanel')!.getNode('root/btnBuy')!);
  expect(money()).toBe(35);
  UIMrg.close('BuyMoneyPanel');

  const [cell] = builder.free();
  builder.build(SUNFLOWER, cell);
  builder.side.windUpRound();
  builder.rest(6);
  expect(money()).toBe(35 + (cell.data as CardBattleInfo).silver);
});

test('videos unlock an item of the hand and bring land; a refused one holds nothing up', () => {
  const [cell] = builder.free();
  builder.deal(ARCHER, MONK);
  const [locked] = builder.side.items;
  const lock = () => {
    locked.hasAdVideo = true;
    return middleOf(cell);
  };
  const answers: VideoCallback[] = [];
  const video = vi
    .spyOn(GameSDK, 'showVideoAd')
    .mockImplementation((callback, target) => void answers.push(ok => callback.call(target, ok)));
  builder.drag(builder.hand(0), lock());
  expect([builder.handText, answers.length], 'it cannot be dragged').toEqual(['102.1 104.1', 0]);
  tap(locked.view);
  builder.drag(builder.hand(1), middleOf(cell));
  expect(builder.handText, 'one thing at a time').toBe('102.1 104.1');
  answers.pop()!(false);
  expect(locked.hasAdVideo).toBe(true);
  tap(locked.view);
  answers.pop()!(true);
  expect([locked.hasAdVideo, AdMrg.ins.getRemainItemTimes()]).toEqual([false, 2]);

  AdMrg.ins.setData({ c1: 0, c2: 3, c3: 0, c4: 0 });
  const tip = vi.spyOn(GeneralTips, 'show');
  lock();
  tap(locked.view);
  expect([answers.length, tip.mock.lastCall]).toEqual([0, ['次数已用完']]);
  builder.drag(builder.hand(1), middleOf(cell));
  expect([builder.handText, textOf(cell.data)]).toEqual(['102.1', '104.1']);

  tap(button('bottom/btnPray'));
  answers.pop()!(true);
  builder.rest();
  const items = builder.side.items.map(({ data }) => data!.type);
  expect([items.length, items.slice(1).includes(0)]).toEqual([4, true]);
  AdMrg.ins.setData({ c1: 0, c2: 0, c3: 0, c4: 3 });
  builder.side.stopReady();
  expect(button('bottom/btnPray').getComponent(Button)!.interactable, 'in the next wave').toBe(false);
  video.mockRestore();
});

test('two alike merge in the hand also where the other one lay before the hand closed up', () => {
  builder.deal(ARCHER, ARCHER, MONK);
  const goal = builder.hand(1);
  builder.lift(builder.hand(0), goal);
  builder.rest();
  engine.touch.end(1, goal);
  builder.rest();
  expect(builder.handText).toBe('102.2 104.1');
});

test('the largest hero covers no sunlight in the hand, and has his own size in the fingers', () => {
  builder.deal([127, 1]);
  const { entity } = builder.side.items[0].tower!;
  const { height, top } = entity.worldBox();
  expect(top).toBeLessThan(button('bottom/moneyVal').worldBox().y);
  builder.lift(builder.hand(0), { x: 360, y: 700 });
  expect(entity.worldBox().height).toBeGreaterThan(1.5 * height);
  engine.touch.cancel(1);
});

test('a wave that begins puts back what is in the fingers', () => {
  const [cell, other] = builder.free();
  builder.build(ARCHER, cell);
  builder.lift(middleOf(cell), middleOf(other));
  builder.side.startReady();
  engine.touch.end(1, middleOf(other));
  builder.rest();
  expect([builder.side.isBattling, textOf(cell.data), textOf(other.data)]).toEqual([true, '102.1', '-']);
  expect(cell.tower!.entity.position).toEqual(cell.position);
  builder.drag(middleOf(cell), middleOf(other));
  expect(textOf(cell.data), 'nobody builds in a battle').toBe('102.1');
});

test('a battle that was cut off is taken up exactly as it stood', async () => {
  builder = await Builder.open(world, 2);
  const [left, right] = builder.freePair();
  const [wild] = builder.free(false);
  const [spot] = builder.free().filter(cell => cell !== left && cell !== right);
  builder.build([105, 2], left, right);
  builder.build([100, 3], spot);
  builder.deal(ACRE, ARCHER, MONK);
  builder.drag(builder.hand(0), middleOf(wild));
  builder.side.items[1].hasAdVideo = true;
  builder.side.purse.money = 17;
  builder.side.hero!.hp = 123;
  AdMrg.ins.setData({ c1: 1, c2: 2, c3: 0, c4: 1 });
  // A tower in the fingers belongs to its cells.
  builder.lift(middleOf(left, right), { x: 360, y: 700 });
  builder.side.save();
  engine.touch.cancel(1);
  const saved = JSON.parse(JSON.stringify(SettingMrg.ins.battleData));
  expect(saved).toMatchObject({ money: 17, selfHpMax: 123, chapter: 2, round: 1 });
  const show = () =>
    builder.side.grid.map(row => row.map(({ isOpen, data }) => (isOpen ? textOf(data) : '#')));
  const before = [show(), builder.handText];

  builder = await Builder.open(world, saved);
  expect([show(), builder.handText]).toEqual(before);
  expect([money(), builder.side.hero!.hp, builder.side.items[1].hasAdVideo]).toEqual([17, 123, true]);
  expect(SettingMrg.ins.battleData).toEqual(saved);

  // A soul card had made the king stronger.
  builder = await Builder.open(world, { ...saved, selfHpMax: 1e6 });
  expect(builder.side.hero!.hp).toBe(builder.side.hero!.hpMax);

  // After a change of the map, towers without room go to the hand, and missing heroes are dropped.
  const towers = [
    { ...saved.towers[0], x: 9999 },
    { id: 999, level: 1, x: 0, y: 0 },
  ];
  builder = await Builder.open(world, { ...saved, towers });
  expect(builder.handText).toBe(`${before[1]} ${saved.towers[0].id}.${saved.towers[0].level}`);
});

test('the first battle deals the heroes of whom its lesson speaks', async () => {
  const lesson = vi.spyOn(PlayerMrg.ins, 'hasGuide').mockImplementation(guide => guide === 1);
  const hands: string[] = [];
  builder = await Builder.open(world, 1);
  for (let summon = 0; summon < 3; summon++) {
    hands.push(builder.handText);
    builder.side.purse.money = 10;
    tap(builder.side.getSummonBtn());
    builder.rest();
  }
  expect(hands).toEqual(['105.1 108.1 102.1', '102.1 105.1 108.1', '105.3 105.3 102.1']);
  expect(builder.side.getData(), 'a lesson begins anew').toBeNull();
  lesson.mockRestore();
});

test('pets stand beside the king, and cast where their skill is let go', async () => {
  const pets = vi.spyOn(PetMrg.ins, 'battles', 'get').mockReturnValue(PetMrg.ins.pets.slice(0, 2));
  builder = await Builder.open(world, 1);
  pets.mockRestore();
  const { scene, hero, petSkillIs } = builder.side;
  const units = scene.actors.filter(actor => actor instanceof PetActor);
  expect(units.map(({ site }) => site)).toEqual([-1, 1]);
  expect(told.mock.calls.filter(([type]) => type === SyncType.AddPet).length).toBe(2);

  builder.side.startReady();
  const button = petSkillIs.coms[0] as PetSkillItemCom;
  for (let seconds = 0; button.info.isCooldowning && seconds < 100; seconds++) builder.rest(1);
  const cast = vi.spyOn(scene, 'cast');
  const casts = () => cast.mock.calls.filter(([skill]) => skill === button.info).map(([, , , , at]) => at);
  const start = button.view.toWorld();
  builder.drag(start, { x: start.x, y: start.y + 20 });
  expect(casts(), 'let go over the bar').toEqual([]);
  builder.drag(start, hero!.entity.toWorld());
  const places = casts();
  expect(places.length).toBe(1);
  expect(places[0]!.x).toBeCloseTo(hero!.entity.x);
  expect(places[0]!.y).toBeCloseTo(hero!.entity.y);
  expect(button.info.isCooldowning).toBe(true);
});
