import type { SkillInfo } from '../../Info/SkillInfo';
import type { AbsSkill } from './AbsSkill';
import { alongPaths, fan, fourWays, type Pattern, type ShotRequest, spirals } from './castPatterns';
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

interface SkillKind {
  shot: (new (request: ShotRequest) => AbsSkill) & Pick<typeof AbsSkill, 'create'>;
  /** How the shots of a cast are laid out; if not given, a single shot, a ring or a burst. */
  pattern?: Pattern;
  /** Whether all shots of a burst go to the first one's target; otherwise each may choose a new one. */
  keepsTarget?: boolean;
}

/** The kinds in the column `kind` of the table "skill", each with its class. */
const skillKinds: Readonly<Record<number, SkillKind>> = {
  /** Over the whole field. */
  0: { shot: AbsSkillKind13 },
  /** Where the caster stands. */
  1: { shot: AbsSkillKind1 },
  /** Where the target stands. */
  2: { shot: AbsSkillKind2 },
  /** Straight to where the target was. */
  3: { shot: AbsSkillKind3 },
  /** In an arc to where the target was. */
  4: { shot: AbsSkillKind4 },
  /** Follows the target. */
  5: { shot: AbsSkillKind5 },
  /** Follows the target, after a start in any direction. */
  6: { shot: AbsSkillKind6 },
  /** Around the caster, for a while. */
  7: { shot: AbsSkillKind7 },
  /** In four directions. */
  8: { shot: AbsSkillKind8, pattern: fourWays },
  /** Straight through everybody. */
  9: { shot: AbsSkillKind9, keepsTarget: true },
  /** Up into the sky; what follows hits. */
  10: { shot: AbsSkillKind10 },
  /** Down from the sky; what follows hits. */
  11: { shot: AbsSkillKind11 },
  /** A beam from enemy to enemy. */
  12: { shot: AbsSkillKind12 },
  /** As 0. */
  13: { shot: AbsSkillKind13 },
  /** Around the caster, once. */
  14: { shot: AbsSkillKind14 },
  /** In a spiral to the target. */
  15: { shot: AbsSkillKind15, pattern: spirals },
  /** Along the monsters' ways through the city. */
  16: { shot: AbsSkillKind16, pattern: alongPaths },
  /** In a spiral away from the caster. */
  17: { shot: AbsSkillKind17 },
  /** A beam to the target. */
  18: { shot: AbsSkillKind18 },
  /** To the target, growing, and stays there. */
  19: { shot: AbsSkillKind19 },
  /** A jet towards the target. */
  20: { shot: AbsSkillKind20 },
  /** In a fan, through several. */
  21: { shot: AbsSkillKind21, pattern: fan },
};

/** Null for a kind that does not exist. */
export function kindOf({ data }: SkillInfo): SkillKind | null {
  return skillKinds[data!.kind] ?? null;
}
