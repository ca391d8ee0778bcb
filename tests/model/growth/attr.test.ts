import { expect, test } from 'vitest';
import { ActorType } from '#core/Actor/ActorType';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { BattleCfg } from '#game/Config/BattleCfg';
import { FashionCfg } from '#game/Config/FashionCfg';
import { FormationCfg } from '#game/Config/FormationCfg';
import { JobAdditionCfg } from '#game/Config/JobAdditionCfg';
import { SoulCardCfg } from '#game/Config/SoulCardCfg';
import { Attr } from '#game/Info/Attr';
import { BattleInfo } from '#game/Info/BattleInfo';
import type { BattleUnit } from '#game/Info/BattleUnit';
import { CardBattleInfo } from '#game/Info/CardBattleInfo';
import { CardInfo } from '#game/Info/CardInfo';
import { HeroInfo } from '#game/Info/HeroInfo';
import { RoleSoulInfo } from '#game/Info/RoleSoulInfo';
import { SkillInfo } from '#game/Info/SkillInfo';
import { TestModel } from '#kit/model';

const { game } = new TestModel({
  card: [
    { id: 100_00, cardId: 100, type: 1, level: 0, hp: 50 },
    { id: 107_00, cardId: 107, type: 2, level: 0, hp: 100, atk: 10, skill: [1], icon: 'Archer' },
    { id: 107_01, cardId: 107, type: 2, level: 1, hp: 110, atk: 11, skill: [1], icon: 'Archer' },
  ],
  battle: [
    {
      id: 1,
      cardId: 107,
      type: 1,
      level: 1,
      hp: 5,
      atkPer: 20,
      skillId: [2, 3, 99],
      grid: [
        [1, 1],
        [0, 1],
      ],
    },
    { id: 2, cardId: 107, type: 1, level: 2, hp: 7, skillId: [99], grid: [[1, 1, 0]] },
    { id: 3, cardId: 100, type: 2, level: 1, hp: 1, grid: [[1]] },
    { id: 4, cardId: 401, type: 3, level: 1, hp: 9, icon: 'Rock', grid: [[1]] },
  ],
  jobAddition: [{ id: 1, amount: 2, hp: 1000 }],
  skill: [
    { id: 1, distance: 900 },
    { id: 2, distance: 150 },
    { id: 3, distance: 300 },
    { id: 11, cd: 5, time: 1, roundFctor: [3, 5], roundType: 1, roundTime: 2 },
    { id: 12, cd: 120, time: 1, roundType: 2, roundTime: 2 },
  ],
  formation: [{ id: 1, formationId: 1, level: 1, hp: 30, hpPer: 5 }],
  hero: [{ id: 4, hp: 500, skill: [1] }],
  fashion: [{ id: 1, fashionId: 101, level: 0, model: 'King' }],
  soulCard: [
    { id: 1, type: 1, cardId: 107, script: 'atkPer', param: [10] },
    { id: 2, type: 1, cardId: 107, script: 'hpPer', param: [20] },
    { id: 3, type: 1, cardId: 107, script: 'incHpPer', param: [10] },
    { id: 4, type: 1, cardId: 0, script: 'hp', param: [100] },
    { id: 5, type: 2, cardId: 107, script: 'atkPer', param: [99] },
    { id: 6, type: 1, cardId: 107, script: 'constructor', param: [7] },
  ],
  chapter: [{ id: 1, type: 1 }],
  constant: [
    { id: 18, values: [0] },
    { id: 36, values: [30] },
  ],
});

const attr = (values: Partial<Attr>) => Object.assign(new Attr(), values);
const total = (...list: Partial<Attr>[]) => {
  const sum = attr({ hp: 77 });
  sum.buildLastAttr(list.map(attr));
  return sum;
};

test.each<[what: string, sum: Attr, expected: Partial<Attr>]>([
  ['nothing, but for the living hit points', total(), { ...new Attr(), hp: 77 }],
  ['rounded down as doubles fall', total({ hpMax: 100, hpPer: 15 }), { hpMax: 114, hpPer: 15 }],
  [
    'sums before they are raised',
    total({ hpMax: 1000, hpPer: 10 }, { hpMax: 200, hpPer: 20 }),
    { hpMax: 1560 },
  ],
  ['totals within totals', total({ hpMax: 500 }, total({ hpMax: 1200, hpPer: 30 })), { hpMax: 2678 }],
  ['two more factors', total({ atk: 100, dmgRate: 0.5 }, { infoRate: 0.2 }), { atk: 180, speed: 0 }],
  [
    'capped chances',
    total({ crit: 60, critDmg: 90 }, { crit: 70, critDmg: 90 }),
    { crit: 100, critDmg: 180 },
  ],
  ['never backwards', total({ speed: 100, speedPer: -150 }), { speed: 0 }],
  ['damage with what is added last', total({ dmg: 250, dmgPer: 10, dmgAdd: 5 }), { dmg: 280 }],
  ['the last healing rate', total({ recoverHpRate: 0.3 }, {}), { recoverHpRate: 0 }],
  ['the last healing rate again', total({}, { recoverHpRate: 0.3 }), { recoverHpRate: 0.3 }],
])('totals: %s', (_, sum, expected) => {
  expect(sum).toMatchObject(expected);
});

test('no attribute is left out of a total, nor stays in the next one', () => {
  const names = Object.keys(new Attr()).filter(name => name !== 'hp') as (keyof Attr)[];
  const left = names.filter(name => {
    const sum = total({ [name]: 5 }, { [name]: 5 });
    const added = sum[name];
    sum.buildLastAttr([]);
    return added !== (name === 'recoverHpRate' ? 5 : 10) || sum[name] !== 0;
  });
  expect(left).toEqual([]);
});

test('any row with battle attributes can be read as such, without its percentages applied', () => {
  const { attr } = BattleInfo.create(FormationCfg.ins.getData(1));
  expect(attr).toMatchObject({ hpMax: 30, hpPer: 5, dex: 0, hp: 0 });
});

test('a tower is its card and its battle level, and grows with that', () => {
  const tower = CardBattleInfo.create(BattleCfg.ins.getData(1)!);
  expect(tower).toMatchObject({
    level: 0,
    battleLevel: 1,
    attackDist: 300,
    image: 'Archer',
    isMaxLevel: false,
  });
  expect(tower.attr).toMatchObject({ hpMax: 105, atk: 10, atkPer: 20 });
  expect(tower.skill).toEqual([1, 2, 3, 99]);

  expect(tower.upgrade()).toBe(true);
  expect(tower).toMatchObject({ battleLevel: 2, attackDist: 0, isMaxLevel: true });
  expect(tower.attr).toMatchObject({ hpMax: 107, atkPer: 0 });
  expect(tower.upgrade()).toBe(false);
  expect(tower.battleLevel).toBe(2);
});

test("another player's tower stands on their card, with the bonus of their line-up", () => {
  const card = CardInfo.create(107, 1);
  card.jobAddition = JobAdditionCfg.ins.getData(1);
  const tower = CardBattleInfo.create(BattleCfg.ins.getData(1)!, card);
  expect([tower.level, tower.attr.hpMax]).toEqual([1, 1115]);
});

test('sunflowers have the values of their card, obstacles have none', () => {
  expect(CardBattleInfo.create(BattleCfg.ins.getData(3)!).attr.hpMax).toBe(51);
  const rock = CardBattleInfo.create(BattleCfg.ins.getData(4)!);
  expect([rock.attr.hpMax, rock.card, rock.image, rock.level]).toEqual([0, null, 'Rock', 0]);
});

test('the second camp sees a piece from the other side', () => {
  const tower = CardBattleInfo.create(BattleCfg.ins.getData(1)!);
  tower.setCamp(2);
  tower.setCamp(2);
  expect(tower.grid).toEqual([
    [1, 0],
    [1, 1],
  ]);
  tower.upgrade();
  expect(tower.grid).toEqual([[0, 1, 1]]);
});

test('the king wears his skin', () => {
  const king = HeroInfo.create(4, FashionCfg.ins.getData(1)!);
  expect(king).toMatchObject({ name: '国王', level: 4, type: 1, model: 'King', skill: [1] });
  expect(king.attr.hpMax).toBe(500);
});

test('a skill cools down with some spread, and a long one begins ready', () => {
  expect(SkillInfo.create(12).isCooldowning).toBe(false);
  const skill = SkillInfo.create(11);
  expect(skill.coolTime).toBe(6);
  skill.update(6.5);
  expect(skill.isCooldowning).toBe(false);

  const chances = [0, 0.5, 0.9999];
  game.random = () => chances.shift() ?? 0.5;
  const times = [0, 1, 2].map(() => {
    skill.cooldown();
    return skill.coolTime;
  });
  expect(times.map(time => Number(time.toFixed(2)))).toEqual([5.4, 6, 6.6]);

  skill.setCdDecRate(0.2);
  skill.setCdDecRate(0.2);
  expect(skill.coolTime).toBeCloseTo(5 * 0.7 + 1);
  skill.setCdDecRate(-0.2);
  skill.setCdDecRate(-0.2);
  expect(skill.cd).toBeCloseTo(5.5);
});

test('casts are counted for a wave or for the battle', () => {
  const [perWave, perBattle] = [SkillInfo.create(11), SkillInfo.create(12)];
  const params = [perWave.param];
  for (const skill of [perWave, perBattle]) for (let i = 0; i < 2; i++) skill.caset();
  params.push(perWave.param);
  expect([params, perWave.count, perBattle.count, perBattle.param]).toEqual([[3, 5], 0, 0, undefined]);
  for (const skill of [perWave, perBattle]) skill.reset();
  expect([perWave.count, perWave.param, perBattle.count]).toEqual([2, 3, 0]);
});

test('soul cards strengthen the towers and the king of their role, and heal by the new size', () => {
  const done: string[] = [];
  const unit = (name: string, type: ActorType, rid: number, info: BattleInfo): BattleUnit => ({
    type,
    rid,
    info,
    attr: attr({ hpMax: 100 }),
    buildAttr() {
      done.push(`${name} grows`);
      this.attr.hpMax = 155;
    },
    changeHp: amount => done.push(`${name} heals ${amount}`),
  });
  const tower = CardBattleInfo.create(BattleCfg.ins.getData(1)!);
  const king = unit('king', ActorType.Hero, 0, HeroInfo.create(4, FashionCfg.ins.getData(1)!));
  const actors = [
    king,
    unit('own', ActorType.Card, 0, tower),
    unit('foreign', ActorType.Card, 9, tower),
    unit('flower', ActorType.Card, 0, CardBattleInfo.create(BattleCfg.ins.getData(3)!)),
    unit('monster', ActorType.Monster, 0, tower),
  ];
  ClassUtils.register('BattleScene', Object.assign(class {}, { ins: { actors } }));

  const souls = new RoleSoulInfo(0);
  souls.addSoulCards([1, 2, 3, 3, 4, 5, 6].map(id => SoulCardCfg.ins.getData(id)!));
  // 20 per cent from the growth and twice 10 from the drinks: 40 per cent of 155.
  expect(done).toEqual(['king grows', 'own grows', 'own heals 62']);
  expect(souls.getSoulAttr(actors[1])).toMatchObject({ atkPer: 10, hpPer: 20 });
  expect(souls.getSoulAttr(king).hpMax).toBe(100);
  expect(souls.getSoulAttr(actors.at(-1)!)).toEqual(new Attr());
});
