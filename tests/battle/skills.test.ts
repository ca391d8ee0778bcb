import { expect, test, vi } from 'vitest';
import { ActorStatus } from '#core/Actor/ActorStatus';
import { MathUtils } from '#core/Utils/MathUtils';
import type { BattleActor } from '#game/Actor/BattleActor';
import { AbsBigSkill } from '#game/Actor/Skill/AbsBigSkill';
import { AbsSkill } from '#game/Actor/Skill/AbsSkill';
import { SkillCfg } from '#game/Config/SkillCfg';
import { SkillInfo } from '#game/Info/SkillInfo';
import { BirthType } from '#game/Scene/BirthType';
import { Battlefield } from '#kit/battle/battlefield';

const ARCHER = 102;
const NINJA = 106;
const SLIME = 1001;
const SLIME_KING = 1004;

type Place = readonly [x: number, y: number];

/** A card in the middle of the field that the test controls, surrounded by monsters with many hit points. */
class ShootingRange extends Battlefield {
  readonly card = this.addCard(NINJA, 0, 0);
  readonly targets: BattleActor[];
  private readonly hits: number[];

  constructor(places: readonly Place[]) {
    super();
    this.card.clearSkills();
    this.targets = places.map(([x, y]) => this.addTarget(x, y));
    this.hits = places.map(() => 0);
    this.targets.forEach((target, index) => {
      const { hurt } = target;
      vi.spyOn(target, 'hurt').mockImplementation((damage, type, skill = 0) => {
        // Burns and poisons come without a skill.
        if (skill > 0) this.hits[index]++;
        return hurt.call(target, damage, type, skill);
      });
    });
    // Until the card has landed on its feet.
    this.run(0.4);
    // Monsters usually walk a little beside their way. Here they are placed exactly, to measure outlines.
    for (const { model } of this.targets) model!.setPosition(0, 0);
  }

  private addTarget(x: number, y: number): BattleActor {
    const monster = this.addMonster(SLIME, { x, y });
    monster.clearSkills();
    monster.attr.hpMax = 1e6;
    monster.attr.hp = 1e6;
    return monster;
  }

  /** Casts a skill like the card would: without a target, or at one that the skill finds. */
  cast(id: number): void {
    const { card, scene, targets } = this;
    const skill = SkillInfo.create(id);
    const isAimed = skill.data!.lockType !== 0;
    card.target = isAimed ? (scene.getTargetBySkill(card, skill) ?? targets[0]) : null;
    scene.cast(skill, card, card.target);
  }

  /** How often each target was hit since the last call. */
  takeHits(): number[] {
    return this.hits.splice(0, this.hits.length, ...this.hits.map(() => 0));
  }

  get shots(): AbsSkill[] {
    return this.scene.effects.filter(effect => effect instanceof AbsSkill);
  }
}

const LINE: Place[] = [
  [90, 0],
  [150, 0],
  [210, 0],
  [150, 110],
];
const FAR: Place = [-300, 400];

test.each<[what: string, id: number, places: Place[], hits: number[]]>([
  ['0: lightning all over the field', 2007, [[150, 0], FAR], [1, 1]],
  ['1: a claw', 40001, LINE, [1, 0, 0, 0]],
  ['2: spikes under those who stand together', 11301, LINE, [1, 1, 0, 0]],
  ['2: lightning at random', 11502, [[150, 0]], [4]],
  ['2: death for who stands near', 12302, LINE, [1, 1, 1, 0]],
  ['3: a palm', 10401, LINE, [1, 0, 0, 0]],
  ['3: two bullets', 10701, LINE, [2, 0, 0, 0]],
  ['4: a cannonball and who stands around', 10501, LINE, [1, 1, 0, 0]],
  ['4, 2: a bomb, and a fire that burns for four seconds', 10502, [[150, 0], [200, 0], FAR], [9, 9, 0]],
  ['5: a fireball', 11001, LINE, [1, 0, 0, 0]],
  [
    '5: a tune that stays with one',
    11401,
    [
      [150, 0],
      [0, 250],
    ],
    [6, 0],
  ],
  ['6: a bomb that finds its way', 11701, LINE, [1, 1, 0, 0]],
  [
    '7: three blades for five seconds',
    10302,
    [
      [90, 0],
      [0, 250],
    ],
    [9, 0],
  ],
  [
    '8: a star to the right, none aslant',
    10602,
    [
      [150, 0],
      [120, 120],
    ],
    [2, 0],
  ],
  ['9: a bolt through a whole line', 11102, LINE, [1, 1, 1, 0]],
  ['10, 11, 2: a star rises, a meteor falls and explodes', 11002, LINE, [1, 1, 1, 0]],
  ['11, 2: a frozen star', 12101, LINE, [1, 1, 0, 0]],
  [
    '12: lightning that jumps to four',
    12401,
    [
      [100, 0],
      [200, 0],
      [300, 0],
      [400, 0],
      [500, 0],
    ],
    [1, 1, 1, 1, 0],
  ],
  ['13: a bad day for everybody', 12102, [[150, 0], FAR], [1, 1]],
  [
    '14: a drum',
    11501,
    [
      [150, 0],
      [-150, 0],
      [0, 200],
    ],
    [1, 1, 0],
  ],
  [
    '15: six comets',
    11802,
    [
      [150, 0],
      [400, 0],
    ],
    [6, 0],
  ],
  [
    '17: boomerangs, for whom they touch',
    11902,
    [
      [100, 0],
      [0, 320],
    ],
    [4, 0],
  ],
  ['18: a jet of water', 12201, LINE, [1, 0, 0, 0]],
  [
    '19: a tornado for four seconds',
    12702,
    [
      [150, 0],
      [150, 200],
    ],
    [11, 0],
  ],
  ['20: a tongue of fire', 12601, LINE, [5, 5, 5, 0]],
  ['21: a blast of pellets, each through two', 10702, LINE, [1, 1, 0, 1]],
])('%s', (_what, id, places, hits) => {
  const range = new ShootingRange(places);
  range.cast(id);
  range.run(8);
  expect(range.takeHits()).toEqual(hits);
  expect(range.shots).toEqual([]);
});

test('16: the earth cracks along the way, from the king outwards', () => {
  const range = new ShootingRange([]);
  const { grid, scene } = range;
  const city = grid.flat().filter(({ landType }) => landType === 1);
  scene.addHeroCampGrid(city.at(-1)!);
  grid[0][city[0].col].birthType = BirthType.Ground;
  scene.build();
  scene.buildPaths();
  const way = scene.cityPathGrids.flat();
  expect(way.length).toBeGreaterThan(3);
  range.cast(12502);
  const cracks = new Set<AbsSkill>();
  range.until(() => range.shots.map(shot => cracks.add(shot)) && cracks.size === way.length);
  expect([...cracks].map(({ entity }) => [entity.x, entity.y])).toEqual(way.map(({ x, y }) => [x, y]));
});

test.each<[what: string, id: number, angles: number[], seconds: number[]]>([
  ['a ring', 10302, [360, 240, 120], [0, 0, 0]],
  ['a burst, one after the other', 10202, [0, 0, 0, 0, 0], [0.02, 0.13, 0.25, 0.37, 0.5]],
  ['four ways', 10602, [0, 90, 180, 270], [0, 0, 0, 0]],
  [
    'a fan, half a step off the aim',
    10702,
    [-52.5, -37.5, -22.5, -7.5, 7.5, 22.5, 37.5],
    [0, 0, 0, 0, 0, 0, 0],
  ],
])('%s', (_what, id, angles, seconds) => {
  const range = new ShootingRange([[200, 0]]);
  const start = range.game.now;
  const shots: [angle: number, seconds: number][] = [];
  vi.spyOn(range.scene, 'addEffect').mockImplementation(shot => {
    if (shot instanceof AbsSkill) shots.push([shot.angle, (range.game.now - start) / 1000]);
  });
  range.cast(id);
  range.run(1);
  expect(shots.map(([angle]) => angle)).toEqual(angles);
  const late = shots.map(([, time], index) => Math.abs(time - seconds[index]));
  expect(Math.max(...late)).toBeLessThan(0.02);
});

test.each([
  ['a missile strikes where it saw its target last', 11001, 0],
  ['a bomb that finds its way does so too', 11701, 0],
  ['a tune goes on to the next one', 11401, 5],
])('%s', (_what, id, later) => {
  const range = new ShootingRange([
    [200, 0],
    [0, 250],
  ]);
  const [near] = range.targets;
  range.cast(id);
  range.run(0.2);
  near.die();
  range.run(6);
  expect(range.takeHits()[1]).toBe(later);
  expect(range.shots).toEqual([]);
});

test('blades vanish with their caster', () => {
  const range = new ShootingRange([[90, 0]]);
  range.cast(10302);
  range.run(0.3);
  expect(range.shots.length).toBe(3);
  range.card.die();
  range.run(0.1);
  expect(range.shots).toEqual([]);
});

test('some throw their victims, and a palm strikes once more as they land', () => {
  const range = new ShootingRange([[100, 0]]);
  const [victim] = range.targets;
  range.cast(10450);
  range.until(() => victim.hasStatus(ActorStatus.Repel));
  range.run(1);
  expect(victim.entity.x).toBeGreaterThan(150);
  victim.setPosition(100, 0);
  range.takeHits();
  range.cast(10402);
  range.run(2);
  expect(range.takeHits()).toEqual([2]);
});

test.each<[who: string, id: number, index: number]>([
  ['the nearest', 10401, 1],
  ['the weakest', 10601, 2],
  ['the strongest within reach', 11101, 0],
])('a skill looks for %s', (_who, id, index) => {
  const range = new ShootingRange([
    [180, 0],
    [90, 0],
    [150, 0],
    [600, 0],
  ]);
  [9e5, 5e5, 1e5, 1e6].forEach((hp, at) => {
    range.targets[at].attr.hp = hp;
  });
  range.cast(id);
  range.run(1);
  expect(range.takeHits().indexOf(1)).toBe(index);
});

test('an overloaded chain burns out the shields that it meets', () => {
  const range = new ShootingRange([
    [100, 0],
    [200, 0],
  ]);
  const shields = () => range.targets.map(({ buffCtrl }) => buffCtrl.getBuffs(46).length);
  for (const target of range.targets) target.addBuff(46);
  range.run(0.1);
  expect(shields()).toEqual([1, 1]);
  range.cast(12402);
  range.run(1);
  expect(shields()).toEqual([0, 0]);
});

test('friends are healed and sung for', () => {
  const range = new ShootingRange([[150, 0]]);
  const { card, grid } = range;
  const [near, far] = [1, 3].map(cells => range.addCard(ARCHER, cells * 75, 0));
  card.gridItems = [grid[5][3]];
  near.gridItems = [grid[5][4]];
  far.gridItems = [grid[5][6]];
  range.run(0.1);
  for (const unit of [near, far]) {
    unit.clearSkills();
    unit.attr.hp = 1;
  }
  range.cast(10902);
  range.run(1);
  expect([near.hp > 1, far.hp > 1]).toEqual([true, true]);
  range.cast(11402);
  range.run(1);
  expect([card, near, far].map(({ buffCtrl }) => buffCtrl.getBuffs(42).length)).toEqual([1, 1, 0]);
  expect(range.takeHits()).toEqual([0]);
});

test('a tower that fell is neither hit nor healed, and its shots stop, until it is back', () => {
  const range = new ShootingRange([[60, 0]]);
  const { card, scene, targets } = range;
  const healer = range.addCard(ARCHER, 75, 0);
  healer.clearSkills();
  card.die();
  range.run(1);
  card.attr.hp = 1;
  targets[0].target = card;
  scene.cast(SkillInfo.create(40101), targets[0], card);
  scene.cast(SkillInfo.create(30802), healer);
  range.cast(12402);
  range.run(1);
  expect([card.isDie, card.hp, range.takeHits()]).toEqual([false, 1, [0]]);
});

test('a beam without its model ends, and the battle goes on', () => {
  const range = new ShootingRange([[150, 0]]);
  const model = vi.spyOn(SkillCfg.ins.getData(12401)!, 'model', 'get').mockReturnValue('NoSuchBeam');
  range.cast(12401);
  range.run(1);
  model.mockRestore();
  expect(range.game.takeErrors()).toEqual(['there is no prefab "Prefab/Skill/NoSuchBeam"']);
  expect([range.shots, range.takeHits()]).toEqual([[], [0]]);
  range.cast(12401);
  range.run(1);
  expect(range.takeHits()).toEqual([1]);
});

test('the big skill takes its share from every monster, less from a boss', () => {
  const range = new ShootingRange([[150, 0], FAR]);
  const boss = range.addMonster(SLIME_KING, { x: 0, y: 200 });
  const hidden = range.addMonster(SLIME, { x: 0, y: 300 });
  hidden.setStatus(ActorStatus.Hide);
  range.scene.addEffect(AbsBigSkill.create(SkillCfg.ins.getData(2000)!));
  range.run(1.1);
  const lost = [...range.targets, boss, hidden].map(({ hp, hpMax }) => MathUtils.lerp(100, 0, hp / hpMax));
  expect(lost.map(Math.round)).toEqual([20, 20, 5, 0]);
  range.run(2.5);
  expect(range.targets[0].hp).toBe(4e5);
  expect(range.scene.effects.some(effect => effect instanceof AbsBigSkill)).toBe(false);
});
