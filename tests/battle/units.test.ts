import { expect, test } from 'vitest';
import { ActorEvent } from '#core/Actor/ActorEvent';
import { ActorStatus } from '#core/Actor/ActorStatus';
import { InfoEvent } from '#core/Info/InfoEvent';
import { PoolMrg } from '#core/Manager/PoolMrg';
import { seededRandom } from '#engine/Math/seededRandom';
import type { BattleActor } from '#game/Actor/BattleActor';
import { EffectActor } from '#game/Actor/EffectActor';
import { EffectType } from '#game/Actor/EffectType';
import { BattleEvent } from '#game/Scene/BattleEvent';
import { HurtType } from '#game/Utils/HurtType';
import { Battlefield } from '#kit/battle/battlefield';

const NINJA = 106;
const NINJA_DART = 10601;
const SLIME = 1001;
const HARE = 1002;
/** A buff that holds a unit for a while. */
const FROZEN = 17;

test('a card that falls comes back whole, but not in this wave', () => {
  const field = new Battlefield();
  const ninja = field.addCard(NINJA, 0, 0);
  field.run(0.1);
  const heard: string[] = [];
  for (const name of [ActorEvent.Die, InfoEvent.HPChanged, ActorEvent.InjuryChanged]) {
    ninja.on(name, value => heard.push(`${name} ${value === ninja ? 'ninja' : value}`));
  }
  ninja.attr.hp = 20;
  expect(ninja.hurt(30)).toBe(20);
  const { hpMax } = ninja;
  expect(heard).toEqual([
    `${InfoEvent.HPChanged} ${-hpMax}`,
    `${ActorEvent.Die} ninja`,
    `${InfoEvent.HPChanged} 20`,
    `${ActorEvent.InjuryChanged} 20`,
  ]);
  expect([ninja.hp, ninja.active, ninja.isBattled, ninja.isDie]).toEqual([hpMax, false, false, true]);
  field.run(0.6);
  expect([ninja.active, ninja.isDie]).toEqual([false, false]);
  ninja.reset();
  expect(ninja.active).toBe(true);
});

test('an attack casts on the way, sooner in a faster battle', () => {
  const castAfter = (timeScale: number) => {
    const field = new Battlefield();
    field.scene.timeScale = timeScale;
    const ninja = field.addCard(NINJA, 0, 0);
    field.addMonster(SLIME, { x: 150, y: 0 });
    field.until(() => ninja.hasStatus(ActorStatus.Attack));
    const start = field.game.now;
    field.until(() => field.scene.effects.length > 0);
    return (field.game.now - start) / 1000;
  };
  expect(castAfter(1)).toBeCloseTo(0.3, 1);
  expect(castAfter(2)).toBeCloseTo(0.075, 1);
});

test('a monster walks to the tower on its way and fights it', () => {
  const field = new Battlefield();
  const path = field.grid.slice(0, 8).map(row => row[5]);
  const ninja = field.addCard(NINJA, path[7].x, path[7].y);
  ninja.isAi = false;
  path[7].tower = ninja;
  const lands: number[] = [];
  field.scene.on(ActorEvent.LangChanged, monster => lands.push((monster as BattleActor).langType));
  const slime = field.addMonster(SLIME, path);
  expect(slime.pathLength).toBe(8 * 75);
  field.until(() => slime.hasStatus(ActorStatus.Attack), 60);
  expect(lands, 'seen at the city once').toEqual([1]);
  expect(slime.target).toBe(ninja);
  expect(slime.entity.y, 'from before it').toBeGreaterThan(ninja.entity.y + 50);
});

test('who has nowhere to walk stays where he is', () => {
  const field = new Battlefield();
  const slime = field.addMonster(SLIME, { x: 30, y: 60 });
  slime.move([]);
  field.run(0.5);
  expect([slime.hasStatus(ActorStatus.Move), slime.entity.position]).toEqual([false, { x: 30, y: 60 }]);
});

test('a hare leaps from the wall into the city and walks on', () => {
  const field = new Battlefield();
  const path = field.grid.slice(3, 12).map(row => row[2]);
  expect(path[1].landType).toBe(3);
  const hare = field.addMonster(HARE, path);
  field.until(() => hare.hasStatus(ActorStatus.Jump), 60);
  const { y } = hare.entity;
  const ground = hare.model!.y;
  field.until(() => hare.model!.y > 100);
  field.until(() => !hare.hasStatus(ActorStatus.Jump));
  expect(hare.entity.y).toBeLessThan(y - 75);
  expect(hare.model!.y).toBe(ground);
  field.until(() => hare.pathLength <= 0, 60);
  expect(hare.entity.position).toEqual({ x: path[8].x, y: path[8].y });
});

test('a hare lands on the same cell on both devices of a battle, even if it was frozen in the air', () => {
  const places = [1, 2, 3, 4, 5].map(seed => {
    const field = new Battlefield();
    field.game.random = seededRandom(seed);
    const path = [...field.grid.slice(3, 7).map(row => row[2]), ...field.grid[6].slice(3, 9)];
    const hare = field.addMonster(HARE, path);
    hare.setId('2_0_63');
    const isLeaping = () => hare.hasStatus(ActorStatus.Jump);
    field.until(isLeaping, 60);
    if (seed === 5) {
      field.run(0.3);
      hare.addBuff(FROZEN);
      field.until(() => !isLeaping());
      field.until(isLeaping);
    }
    field.until(() => !isLeaping());
    return JSON.stringify(hare.entity.position);
  });
  expect(new Set(places).size).toBe(1);
});

test.each([
  ['pushed', 'repel', [0, 60, 300], 60],
  ['pushed against the edge of the board', 'repel', [0, 6000, 9000], 75 * 5.5],
  ['thrown up', 'diaup', [0, 60, 10, 400], 60],
] as const)('a monster is %s', (_name, way, values, goal) => {
  const field = new Battlefield();
  const slime = field.addMonster(SLIME, { x: 0, y: 0 });
  // It would walk on, if it could.
  slime.pathLength = 100;
  field.run(0.1);
  const ground = slime.model!.y;
  (slime[way] as (...values: readonly number[]) => void)(...values);
  field.until(() => !slime.hasStatus(ActorStatus.Repel));
  expect(slime.entity.x).toBeGreaterThan(goal - 8);
  expect(slime.entity.x).toBeLessThanOrEqual(goal);
  expect(slime.model!.y).toBe(ground);
});

test.each([
  ['just before the end of his way', 20],
  ['at the end of his way', 0],
])('who is thrown back %s walks there again, without a leap', (_name, left) => {
  const field = new Battlefield();
  const path = field.grid.slice(0, 8).map(row => row[5]);
  const end = path[7];
  const slime = field.addMonster(SLIME, path);
  const { entity } = slime;
  field.until(() => entity.y <= end.y + left, 60);
  field.run(0.1);
  slime.repel(Math.PI / 2, 100, 400);
  field.run(0.1);
  let longest = 0;
  field.until(() => {
    const { y } = entity;
    field.run(1 / 60);
    longest = Math.max(longest, y - entity.y);
    return entity.y === end.y;
  });
  expect(longest).toBeLessThan(2 * slime.speed * (1 / 60));
});

test('one spark of a kind hangs on a unit; it goes with the unit', () => {
  const field = new Battlefield();
  const slime = field.addMonster(SLIME, { x: 0, y: 0 });
  field.run(0.1);
  const values: [number, HurtType][] = [];
  field.scene.on(BattleEvent.HurtValue, (_unit, value, type) => values.push([value, type]));
  const sparks = () => slime.entity.children.length - 1;
  slime.hurt(10, HurtType.Crit, NINJA_DART);
  slime.hurt(0, HurtType.Miss, NINJA_DART);
  slime.hurt(5, HurtType.Common, NINJA_DART);
  expect([sparks(), values]).toEqual([
    1,
    [
      [10, HurtType.Crit],
      [0, HurtType.Miss],
      [5, HurtType.Common],
    ],
  ]);
  field.run(2);
  expect(sparks()).toBe(0);
  slime.hurt(5, HurtType.Common, NINJA_DART);
  expect(sparks()).toBe(1);
  slime.die();
  expect(sparks(), 'hidden animations never end by themselves').toBe(0);
});

test('an effect is used again, and one without a model does not stay', () => {
  const field = new Battlefield();
  const slime = field.addMonster(SLIME, { x: 0, y: 0 });
  field.run(0.1);
  const first = EffectActor.get('HitFire', EffectType.Hit);
  first.init(slime);
  field.run(2);
  expect(EffectActor.get('HitFire', EffectType.Hit)).toBe(first);

  const missing = EffectActor.get('HitNothing', EffectType.Hit);
  missing.init(slime, { loop: true });
  field.run(0.1);
  expect(field.scene.effects.length).toBe(0);
  expect(PoolMrg.get('HitNothing')).toBe(missing);
  expect(field.game.takeErrors()).toEqual(['there is no prefab "Prefab/Hit/HitNothing"']);
});

test("a partner's monster stops at a tower, strikes when it is told to, and finds its way on by itself", () => {
  const field = new Battlefield();
  const path = field.grid.slice(0, 8).map(row => row[5]);
  const ninja = field.addCard(NINJA, path[5].x, path[5].y);
  ninja.isAi = false;
  path[5].tower = ninja;
  const slime = field.addMonster(SLIME, path);
  slime.isAi = false;
  field.until(() => slime.hasStatus(ActorStatus.Idle));
  field.run(5);
  expect([slime.hasStatus(ActorStatus.Idle), ninja.hp]).toEqual([true, ninja.hpMax]);
  slime.attack(ninja, slime.getSkill()!);
  field.run(1);
  ninja.die();
  const end = path[7];
  field.until(() => slime.entity.y === end.y);
});

test('whoever is thrown when a wave has ended can still die', () => {
  const field = new Battlefield();
  const slime = field.addMonster(SLIME, { x: 0, y: 0 });
  field.run(0.1);
  slime.stopBattle();
  slime.repel(0, 50, 100);
  slime.hurt(slime.hp);
  field.until(() => !field.scene.actors.includes(slime), 6);
});
