import type { SkillInfo } from '../../Info/SkillInfo';
import type { Point } from '../../Scene/BattleWorld';
import type { BattleActor } from '../BattleActor';
import type { AbsSkill } from './AbsSkill';
import { AbsSkillKind1 } from './Kind/AbsSkillKind1';
import { AbsSkillKind2 } from './Kind/AbsSkillKind2';
import { AbsSkillKind3 } from './Kind/AbsSkillKind3';
import { AbsSkillKind4 } from './Kind/AbsSkillKind4';
import { AbsSkillKind5 } from './Kind/AbsSkillKind5';
import { AbsSkillKind6 } from './Kind/AbsSkillKind6';
import { AbsSkillKind7 } from './Kind/AbsSkillKind7';
import { AbsSkillKind8 } from './Kind/AbsSkillKind8';
import { AbsSkillKind9 } from './Kind/AbsSkillKind9';
import { AbsSkillKind10 } from './Kind/AbsSkillKind10';
import { AbsSkillKind11 } from './Kind/AbsSkillKind11';
import { AbsSkillKind12 } from './Kind/AbsSkillKind12';
import { AbsSkillKind13 } from './Kind/AbsSkillKind13';
import { AbsSkillKind14 } from './Kind/AbsSkillKind14';
import { AbsSkillKind15 } from './Kind/AbsSkillKind15';
import { AbsSkillKind16 } from './Kind/AbsSkillKind16';
import { AbsSkillKind17 } from './Kind/AbsSkillKind17';
import { AbsSkillKind18 } from './Kind/AbsSkillKind18';
import { AbsSkillKind19 } from './Kind/AbsSkillKind19';
import { AbsSkillKind20 } from './Kind/AbsSkillKind20';
import { AbsSkillKind21 } from './Kind/AbsSkillKind21';

type ShotArgs = [
  caster: BattleActor,
  skill: SkillInfo,
  angle: number,
  startLocation: Point | null,
  endLocation: Point | null,
];

type SkillClass = (new (...args: ShotArgs) => AbsSkill) & Pick<typeof AbsSkill, 'create'>;

/** What the column `kind` of the table "skill" means, and the class that plays it. */
const skillKinds: Readonly<Record<number, SkillClass>> = {
  /** Over the whole field. */
  0: AbsSkillKind13,
  /** Where the caster stands. */
  1: AbsSkillKind1,
  /** Where the target stands. */
  2: AbsSkillKind2,
  /** Straight to where the target was. */
  3: AbsSkillKind3,
  /** In an arc to where the target was. */
  4: AbsSkillKind4,
  /** After the target. */
  5: AbsSkillKind5,
  /** After the target, out of any direction. */
  6: AbsSkillKind6,
  /** Around the caster, for a while. */
  7: AbsSkillKind7,
  /** Into four directions. */
  8: AbsSkillKind8,
  /** Straight through everybody. */
  9: AbsSkillKind9,
  /** Up into the sky; what follows hits. */
  10: AbsSkillKind10,
  /** Down from the sky; what follows hits. */
  11: AbsSkillKind11,
  /** A beam from enemy to enemy. */
  12: AbsSkillKind12,
  /** As 0. */
  13: AbsSkillKind13,
  /** Around the caster, once. */
  14: AbsSkillKind14,
  /** In a spiral to the target. */
  15: AbsSkillKind15,
  /** Along the monsters' ways through the city. */
  16: AbsSkillKind16,
  /** In a spiral away from the caster. */
  17: AbsSkillKind17,
  /** A beam to the target. */
  18: AbsSkillKind18,
  /** To the target, growing, and stays there. */
  19: AbsSkillKind19,
  /** A jet towards the target. */
  20: AbsSkillKind20,
  /** In a fan, through several. */
  21: AbsSkillKind21,
};

/** Makes a shot of a skill's kind; null for a kind that does not exist. */
export function makeShot(...args: ShotArgs): AbsSkill | null {
  return skillKinds[args[1].data!.kind]?.create(...args) ?? null;
}
