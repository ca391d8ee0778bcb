import { expect, test, vi } from 'vitest';
import { ActorStatus } from '#core/Actor/ActorStatus';
import { ActorType } from '#core/Actor/ActorType';
import { PoolMrg } from '#core/Manager/PoolMrg';
import { SceneEvent } from '#core/Scene/SceneEvent';
import { stages } from '#engine/Base/Steps';
import type { BattleActor } from '#game/Actor/BattleActor';
import { ChapterCfg } from '#game/Config/ChapterCfg';
import { ChapterRoundCfg } from '#game/Config/ChapterRoundCfg';
import { SyncEvent } from '#game/Manager/Event/SyncEvent';
import { SyncMrg } from '#game/Manager/SyncMrg';
import { EnemyOpr } from '#game/Module/Battle/Operation/EnemyOpr';
import { OperationEvent } from '#game/Module/Battle/Operation/OperationEvent';
import { SyncType } from '#game/Protocol/BattleSync';
import { Battlefield } from '#kit/battle/battlefield';
import { battleView, layBoard } from '#kit/battle/board';

const SLIME = 1001;
const GUILD_BOSS = 9001;

let side: EnemyOpr | null = null;
stages.game.add({ step: dt => side?.update(dt) });

/** The monsters of a chapter on its board, before their first wave. */
function open(chapter: number, isAuto = true) {
  side?.destroy();
  const field = new Battlefield({ chapter });
  const view = battleView();
  const cells = layBoard(field, view.find('scrollView/view/content/grid')!);
  side = EnemyOpr.create(view, isAuto);
  side.scene = field.scene;
  side.setChapter(field.scene.chapter);
  return { field, cells, side, waves: ChapterRoundCfg.ins.getDataByChapter(chapter) };
}

test('the first wave comes on time, walks into the city and strikes at the king', () => {
  const { field, side, waves } = open(1);
  side.setRound(waves[0]);
  expect(side.isReady).toBe(true);
  field.run(5);
  expect(field.monsters(), 'nobody comes before the battle').toEqual([]);

  side.startBattle();
  const due = side.actorCount;
  field.until(() => side.actorCount === 0, 120);
  field.run(0.1);
  const monsters = field.monsters();
  expect(monsters.length).toBe(due);
  expect(side.hpMax).toBe(monsters.reduce((sum, { hpMax }) => sum + hpMax, 0));

  field.until(() => monsters.every(({ langType }) => langType === 1), 120);
  const [first] = monsters;
  field.until(() => first.hasStatus(ActorStatus.Attack), 120);
  expect(first.target?.type).toBe(ActorType.Hero);

  for (const monster of monsters) monster.die();
  expect(side.dieNum).toBe(due);
  field.run(6);
  expect(PoolMrg.get(first.poolKey)).not.toBeNull();
  side.destroy();
  expect(PoolMrg.get(first.poolKey)).toBeNull();
});

test.each([
  ['co-op', 2001, [2]],
  ['the arena', 6001, [1, 2]],
])('in %s both lanes send theirs from their own barracks', (_name, chapter, camps) => {
  const { field, side, waves } = open(chapter);
  const wave = waves.find(({ sideNums }) => sideNums.flat().some(count => count > 0))!;
  const told = vi.spyOn(SyncMrg.ins, 'addSync');
  side.setRound(wave);
  side.startBattle();
  const barracks = field.scene.groundBirths.map(
    ({ tower }) => tower as BattleActor & { barrackType: number },
  );
  const count = (counts: readonly (readonly number[])[]) => counts.flat().reduce((sum, n) => sum + n, 0);
  const main = count(wave.nums) + (wave.bossId > 0 ? 1 : 0);
  const lanes = [1, 2].map(type => barracks.filter(({ barrackType }) => barrackType === type).length);
  expect(side.actorCount).toBe(main + count(wave.sideNums));

  const born: BattleActor[] = [];
  field.scene.on(SceneEvent.AddActor, actor => {
    if (actor.type === ActorType.Monster) born.push(actor as BattleActor);
  });
  field.until(() => side.actorCount === 0, 200);
  field.run(0.1);
  expect(born.length).toBe(main * lanes[0] + count(wave.sideNums) * lanes[1]);
  expect([...new Set(born.map(({ camp }) => camp))].sort()).toEqual(camps);
  const records = told.mock.calls.filter(([type]) => type === SyncType.AddMonster);
  expect(records.length, 'told only where somebody listens').toBe(
    chapter === 2001 ? main + count(wave.sideNums) : 0,
  );
  told.mockRestore();
});

test('on every map for one player, monsters find a way to the king that no wall bars', () => {
  const maps = new Map(
    ChapterCfg.ins.list.filter(row => row.roleCount === 1 && row.type !== 6).map(row => [row.map, row.id]),
  );
  expect(maps.size).toBeGreaterThan(10);
  for (const [map, chapter] of maps) {
    const { scene } = open(chapter).field;
    expect(scene.paths.length, map).toBe(scene.groundBirths.length);
    for (const { path } of scene.paths) {
      expect(path.at(-1)!.tower?.type, map).toBe(ActorType.Hero);
      expect(
        path.filter(({ weight }) => weight > 0),
        map,
      ).toEqual([]);
    }
    expect(scene.cityPathGrids.length, map).toBeGreaterThan(3);
    expect(scene.searchPathByTarget(scene.groundBirths[0])).toBe(scene.paths[0].path);
  }
});

test("the guild's boss comes again and again, stronger each time", () => {
  const { field, side, waves } = open(GUILD_BOSS);
  const last = waves.at(-1)!;
  const told: number[] = [];
  side.on(OperationEvent.BossInjury, total => told.push(total));
  side.setRound(last);
  side.startBattle();
  field.until(() => side.boss !== null, 120);
  const first = side.boss!;
  field.run(0.1);
  first.hurt(30);
  first.hurt(12);
  expect([told, side.bossInjury]).toEqual([[30, 42], 42]);

  const { hpMax } = side;
  expect([side.infinite(), side.infinite()]).toEqual([last.round + 1, last.round + 2]);
  expect(side.hpMax).toBeGreaterThan(hpMax);
  field.until(() => side.boss !== first, 120);
  expect(side.boss!.hpMax).toBeGreaterThan(first.hpMax);
});

test("a follower shows the leader's monsters, and sends the rest when the leader has left", () => {
  const { field, side, waves, cells } = open(1, false);
  side.setRound(waves[0]);
  side.startBattle();
  const due = side.actorCount;
  const [birth] = field.scene.groundBirths;
  const { row, col } = birth;
  const monster = { rid: 0, id: SLIME, aid: '3_1000', camp: 2, team: 1, col, row, sx: 0, sy: 0 };
  const data = [monster, { ...monster, id: 99, aid: 'x' }, { ...monster, row: cells.length, aid: 'y' }];
  SyncMrg.ins.emit(SyncEvent.MonsterChange, { type: SyncType.AddMonster, rid: 3, data });
  field.run(0.1);
  const [copy] = field.monsters();
  expect([field.monsters().length, copy.id, copy.isAi]).toEqual([1, '3_1000', false]);
  expect(side.actorCount).toBe(due - 1);

  // Half of them are due by now, but the leader has not reported them.
  field.run(7);
  const last = { ...monster, aid: '3_1001' };
  SyncMrg.ins.emit(SyncEvent.MonsterChange, { type: SyncType.AddMonster, rid: 3, data: [last] });
  side.isAuto = true;
  field.run(0.1);
  expect(field.monsters().map(({ isAi }) => isAi)).toEqual([true, true]);
  const left = side.actorCount;
  expect(left).toBeGreaterThan(0);
  expect(left).toBeLessThan(due - 1);
  // Units that were removed alive are reused like new ones.
  copy.freeze = true;
  field.scene.removeActor(copy);
  field.until(() => side.actorCount === 0, 120);
  field.run(0.1);
  expect(field.monsters().length).toBe(1 + left);
  expect(field.monsters().map(({ freeze }) => freeze)).not.toContain(true);
  expect(field.monsters()).toContain(copy);
});
