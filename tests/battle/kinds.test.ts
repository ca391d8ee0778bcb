import { expect, test } from 'vitest';
import { ActorEvent } from '#core/Actor/ActorEvent';
import { ActorStatus } from '#core/Actor/ActorStatus';
import { Label } from '#engine/Widgets/Label';
import { BarrackActor } from '#game/Actor/BarrackActor';
import type { BattleActor } from '#game/Actor/BattleActor';
import { CityActor } from '#game/Actor/CityActor';
import { HeroActor } from '#game/Actor/HeroActor';
import type { MonsterActor } from '#game/Actor/MonsterActor';
import { ObstacleActor } from '#game/Actor/ObstacleActor';
import { PetActor, PetType } from '#game/Actor/PetActor';
import { StarChartActor } from '#game/Actor/StarChartActor';
import { BattleCfg } from '#game/Config/BattleCfg';
import { ChapterRoundCfg } from '#game/Config/ChapterRoundCfg';
import { FashionCfg } from '#game/Config/FashionCfg';
import { MonsterCfg } from '#game/Config/MonsterCfg';
import { PetCfg } from '#game/Config/PetCfg';
import { SkillCfg } from '#game/Config/SkillCfg';
import { CardBattleInfo } from '#game/Info/CardBattleInfo';
import type { HeroInfo } from '#game/Info/HeroInfo';
import { PetBattleInfo } from '#game/Info/PetBattleInfo';
import { Battlefield } from '#kit/battle/battlefield';

const RID = 7;
const KING = 101;
const SLIME = 1001;
const SLIME_KING = 1004;
const FOX = 301;
const SNAIL_PACE = 306;
const CITY = 1;
const HEALING = 3;

/** The place of the king on the map "farm", and the cell with the star chart. */
const THRONE = { x: 0, y: -375 };
const CENTRE = { x: -75, y: -188 };

function place<T extends BattleActor>(field: Battlefield, unit: T, { x, y }: { x: number; y: number }): T {
  unit.setPosition(x, y);
  field.scene.addActor(unit);
  return unit;
}

function kingOf(field: Battlefield, Type = HeroActor): HeroActor {
  const king = place(field, Type.create(RID, 60, FashionCfg.ins.getDataByLevel(KING)!), THRONE);
  king.startBattle();
  return king;
}

/** A king whose star chart knows one skill, with some monsters around him. */
function court(skill: number) {
  const field = new Battlefield();
  const king = kingOf(field);
  king.clearSkills();
  king.addSkill(skill);
  king.round = ChapterRoundCfg.ins.list.find(({ bossId }) => bossId === SLIME_KING)!;
  const chart = place(field, StarChartActor.create(RID, king.info as HeroInfo), CENTRE);
  king.setStarChart(chart);
  chart.startBattle();
  const monsters = [-60, 60].map(x => monsterAt(field, SLIME, x, THRONE.y + 60));
  field.run(0.1);
  return { field, king, chart, monsters };
}

function monsterAt(field: Battlefield, id: number, x: number, y: number): MonsterActor {
  const monster = field.addMonster(id, { x, y });
  monster.clearSkills();
  monster.attr.hp = monster.attr.hpMax = 1e6;
  return monster;
}

/** As if it had walked in. */
function enterCity(monster: MonsterActor): void {
  monster.langType = CITY;
  monster.emit(ActorEvent.LangChanged, monster, 2);
}

const isHurt = (unit: BattleActor) => unit.hp < unit.hpMax;

test.each<[string, number, (given: ReturnType<typeof court>) => () => boolean]>([
  [
    'the king was hit: everybody near him flies',
    2010,
    ({ king, monsters }) => {
      for (const monster of monsters) enterCity(monster);
      king.hurt(10, 0, 40001);
      return () => monsters.every(unit => isHurt(unit) && unit.hasStatus(ActorStatus.Repel));
    },
  ],
  [
    'the city is crowded: lightning everywhere',
    2007,
    ({ field, chart, monsters }) => {
      const crowd = [0, 40, 80, 120, 160].map(x => monsterAt(field, SLIME, x, 0));
      field.run(0.1);
      for (const monster of crowd) enterCity(monster);
      field.run(1);
      expect(chart.hasStatus(ActorStatus.Attack), 'five are no crowd').toBe(false);
      enterCity(monsters[0]);
      return () => monsters.every(isHurt);
    },
  ],
  [
    'the king is badly hurt: he heals, and nobody can touch him',
    2008,
    ({ king }) => {
      const hp = Math.floor(king.hpMax * 0.6);
      king.attr.hp = hp;
      return () => king.hp > hp && king.invincible;
    },
  ],
  [
    'the boss is in the city: a sword falls on him',
    2009,
    ({ field }) => {
      const boss = monsterAt(field, SLIME_KING, 200, 0);
      field.run(0.1);
      enterCity(boss);
      return () => isHurt(boss);
    },
  ],
])('%s', (_what, skill, given) => {
  const { field, king, chart, monsters } = court(skill);
  const start = field.game.now;
  field.run(4);
  expect(chart.hasStatus(ActorStatus.Attack)).toBe(false);
  expect(monsters.some(isHurt)).toBe(false);
  const isDone = given({ field, king, chart, monsters });
  field.until(() => chart.hasStatus(ActorStatus.Attack));
  expect(field.game.now - start, 'not at once').toBeGreaterThan(4900);
  field.run(1);
  expect(chart.entity.children.length, 'the cloud in its model, and twenty stars').toBe(21);
  field.until(isDone, 8);
  field.until(() => !chart.hasStatus(ActorStatus.Attack), 2);
  expect(chart.entity.children.length).toBe(1);
});

test('without a reason the star chart does nothing', () => {
  for (const skill of [2007, 2008, 2009, 2010]) {
    const { field, chart } = court(skill);
    field.until(() => field.game.now > 0 && chart.isBattled);
    field.run(26);
    expect(chart.hasStatus(ActorStatus.Attack), String(skill)).toBe(false);
  }
});

test('the show ends with the wave, and the next one has its own', () => {
  const { field, king, chart } = court(2010);
  const show = () => {
    king.hurt(10, 0, 40001);
    field.until(() => chart.entity.children.length > 1);
  };
  show();
  king.stopBattle();
  king.startBattle();
  expect(chart.entity.children.length).toBe(1);
  field.run(1);
  expect(chart.hasStatus(ActorStatus.Attack)).toBe(false);
  show();
  expect(chart.model!.find('cloud')!.active).toBe(true);
});

test('the king strikes at who is in his city, and falls for good; a city stands up again', () => {
  const field = new Battlefield();
  const king = kingOf(field);
  const slime = monsterAt(field, SLIME, 0, THRONE.y + 100);
  slime.pathLength = 100;
  slime.isAi = false;
  field.run(3);
  expect(isHurt(slime)).toBe(false);
  slime.langType = CITY;
  field.until(() => isHurt(slime));
  king.hurt(1e9);
  field.run(1);
  expect([king.isDie, king.active, king.hp]).toEqual([true, false, 0]);

  const city = kingOf(new Battlefield(), CityActor);
  city.hurt(1e9);
  expect([city.hp, city.isBattled]).toEqual([city.hpMax, false]);
});

test.each([
  [1, '我方'],
  [2, '敌方'],
  [3, '友方'],
  [0, null],
])('title %i of a king is %s', (title, text) => {
  const king = kingOf(new Battlefield());
  king.upCampTitle(title);
  const label = king.model!.find('txtCamp')!;
  expect(label.active ? label.getComponent(Label)!.text : null).toBe(text);
});

function petOf(field: Battlefield, id: number, site = 0): PetActor {
  const info = PetBattleInfo.create(PetCfg.ins.getDataByLevel(id, 1)!);
  const pet = place(field, PetActor.create(RID, info), THRONE);
  pet.originLocation = THRONE;
  pet.site = site;
  pet.scale = 0;
  field.run(0.1);
  return pet;
}

test('a pet comes out, hunts, follows, and goes home', () => {
  const field = new Battlefield();
  const fox = petOf(field, FOX, 1);
  fox.startBattle();
  expect(fox.isBeAttacked).toBe(false);
  field.run(60 / fox.speed + 0.05);
  expect([fox.entity.x, fox.entity.scale, fox.isBeAttacked]).toEqual([60, 1, true]);

  const slime = monsterAt(field, SLIME, -200, 200);
  field.run(1);
  expect(fox.target, 'not before the walls').toBe(null);
  slime.langType = CITY;
  field.until(() => isHurt(slime));
  slime.setPosition(200, -500);
  const { hp } = slime;
  field.until(() => slime.hp < hp);

  fox.stopBattle();
  expect(fox.target).toBe(null);
  field.until(() => fox.entity.scale === 0);
  expect([fox.entity.x, fox.entity.y]).toEqual([THRONE.x, THRONE.y - 5]);
  fox.startBattle();
  field.run(1);
  expect(fox.entity.scale).toBe(1);
});

test('on a screen a pet strolls around its place', () => {
  const field = new Battlefield();
  const info = PetBattleInfo.create(PetCfg.ins.getDataByLevel(SNAIL_PACE, 1)!);
  const pet = PetActor.create(RID, info, PetType.Shown);
  pet.isAi = false;
  pet.setPosition(0, 120);
  pet.fly({ x: 0, y: 120 }, 300);
  const seen = new Set<string | null>();
  let farthest = 0;
  for (let frame = 0; frame < 3600; frame++) {
    field.game.step();
    pet.update(1 / 60);
    seen.add(pet.animName);
    farthest = Math.max(farthest, Math.hypot(pet.entity.x, pet.entity.y - 120));
  }
  expect([...seen].sort()).toEqual(['run', 'stand']);
  expect(farthest).toBeGreaterThan(100);
  expect(farthest).toBeLessThan(305);
  pet.destroy();
});

test('a bush rattles when a monster passes, a gate shows whose it is', () => {
  const field = new Battlefield();
  const bush = place(
    field,
    ObstacleActor.create(CardBattleInfo.create(BattleCfg.ins.getData(4011)!)),
    THRONE,
  );
  const rock = place(field, ObstacleActor.create(CardBattleInfo.create(BattleCfg.ins.getData(3011)!)), {
    x: 300,
    y: 0,
  });
  const slime = monsterAt(field, SLIME, 30, THRONE.y);
  field.run(0.6);
  expect([bush.animName, rock.animName, rock.isDie]).toEqual(['dou', null, false]);
  slime.setPosition(40, THRONE.y);
  field.run(0.6);
  expect(bush.animName).toBe('stand');

  const gate = place(
    field,
    BarrackActor.create(RID, CardBattleInfo.create(BattleCfg.ins.getData(2)!)),
    THRONE,
  );
  expect([String(gate.id).startsWith('Barrac_'), gate.animName]).toEqual([true, 'camp1']);
  gate.camp = 2;
  gate.startBattle();
  gate.stopBattle();
  expect(gate.animName).toBe('camp0');
});

test('whatever a monster strikes with reaches from where it stops', () => {
  const strikes = new Set(MonsterCfg.ins.list.flatMap(({ skill }) => skill));
  const rows = [...strikes].map(id => SkillCfg.ins.getData(id)!);
  const harmful = rows.filter(({ type, effectType }) => type === 1 && effectType !== HEALING);
  expect(harmful.length).toBeGreaterThan(10);
  const failed = harmful.filter(({ id, range }) => {
    const field = new Battlefield();
    const king = kingOf(field);
    const monster = monsterAt(field, SLIME, THRONE.x, THRONE.y + range + 9);
    monster.addSkill(id);
    monster.attr.hit = 100;
    monster.target = king;
    field.run(12);
    return king.hp === king.hpMax;
  });
  expect(failed.map(({ name }) => name)).toEqual([]);
});
