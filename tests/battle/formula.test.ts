import { expect, test } from 'vitest';
import { ActorType } from '#core/Actor/ActorType';
import type { SkillData } from '#game/Config/Item/SkillData';
import { Attr } from '#game/Info/Attr';
import type { BattleInfo } from '#game/Info/BattleInfo';
import { BattleUtils, type Fighter } from '#game/Utils/BattleUtils';
import { HurtType } from '#game/Utils/HurtType';
import { TestModel } from '#kit/model';

const { game } = new TestModel({ job: [{ id: 1, jobAtkType: 2, jobDefType: 5, jobFixPer: 20 }] });

const fighter = (attr: Partial<Attr> = {}, job: number[] = [], invincible = false): Fighter => ({
  attr: Object.assign(new Attr(), attr),
  info: { job } as unknown as BattleInfo,
  invincible,
});
const skill = (row: Partial<SkillData> = {}) =>
  ({ dmgType: 1, skillRate: 1, jobAtkType: 0, ...row }) as SkillData;

/** The random numbers in order: for the hit, the critical hit, and the variation, which is 0 for 0.5. */
function strike(attacker: Fighter, target: Fighter, row: SkillData, draws: number[]) {
  const left = [...draws];
  game.random = () => left.shift()!;
  const result = BattleUtils.calculate(attacker, target, row);
  expect(left, 'draws that were not made').toEqual([]);
  return result;
}

const strong = fighter({ atk: 500, incDmg: 10, dex: 1 });
const tough = fighter({ def: 200, decDmg: 10 });
const agile = fighter({ dex: 120, hit: 5, atk: 1 });
const dodging = fighter({ dex: 100, dodge: 20, dodgeZjPer: 50 });

test.each<[string, Fighter, Fighter, SkillData, number[], [number, HurtType]]>([
  ['nothing harms the invincible', strong, fighter({}, [], true), skill(), [], [0, HurtType.Invincible]],
  ['attack less defence', strong, tough, skill({ skillRate: 2 }), [0.99, 0.5, 0.5], [599, HurtType.Common]],
  ['at the least', strong, tough, skill({ skillRate: 2 }), [0.99, 0.5, 0], [569, HurtType.Common]],
  ['by a job', strong, tough, skill({ jobAtkType: 3 }), [0, 0.5, 0.5], [300, HurtType.Atk3]],
  [
    'jobs and their attributes add up',
    fighter({ atk: 1010, atk3: 40 }, [2]),
    fighter({ def3: 25 }, [5]),
    skill({ jobAtkType: 3 }),
    [0, 0.5, 0.5],
    [1262, HurtType.Atk3],
  ],
  [
    'critical',
    fighter({ atk: 1000, crit: 50, critDmg: 50 }),
    fighter({ tough: 20 }),
    skill({ jobAtkType: 1 }),
    [0, 0.29, 0.5],
    [2000, HurtType.Crit],
  ],
  ['not critical any more', fighter({ crit: 50 }), fighter({ tough: 20 }), skill(), [0, 0.3, 0.5], [1, 0]],
  ['never less than 1', fighter({ atk: 1 }), tough, skill(), [0, 0, 0.5], [1, HurtType.Common]],
  [
    'flat damage lands on any defence',
    fighter({ dmg: 70 }),
    tough,
    skill(),
    [0, 0, 0.5],
    [70, HurtType.Common],
  ],
  [
    'a share of the hit points',
    strong,
    fighter({ hpMax: 10_000, decDmg: 10 }),
    skill({ dmgType: 2, skillRate: 0.1, jobAtkType: 1 }),
    [0, 0.5, 0.5],
    [1000, HurtType.Atk1],
  ],
  ['a skill that does no damage', strong, tough, skill({ dmgType: 0 }), [0, 0], [0, HurtType.Common]],
  ['dodged by the first job only', agile, dodging, skill({ jobAtkType: 1 }), [0.951], [0, HurtType.Miss]],
  ['hit just so', agile, dodging, skill({ jobAtkType: 1 }), [0.949, 0, 0.5], [1, HurtType.Atk1]],
  ['sure to hit', agile, dodging, skill({ jobAtkType: 2 }), [0.999, 0, 0.5], [1, HurtType.Atk2]],
])('a hit: %s', (_name, attacker, target, row, draws, expected) => {
  expect(strike(attacker, target, row, draws)).toEqual(expected);
});

test.each([
  [ActorType.Card, 1, 1e6],
  [ActorType.Obstacle, 3, 1e9],
  [ActorType.Barracks, 5, 1e9],
  [ActorType.Obstacle, 4, 0],
  [ActorType.Hero, 1, 0],
])('a unit of type %i and row type %i weighs %i on a path', (type, rowType, weight) => {
  expect(BattleUtils.getGridWeight({ type, info: { type: rowType } as BattleInfo })).toBe(weight);
});

test.each([
  [0, 50, 380],
  [1, 0, 1999],
  [1, 50, 2999],
  [3100, 0, 1000],
  [5000, 0, 387],
  [6000, 0, 380],
])('rank %i with %i%% more yields %i an hour', (rank, bonus, output) => {
  expect(BattleUtils.calcArenaOutput(rank, bonus)).toBe(output);
});
