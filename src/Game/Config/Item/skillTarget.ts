import type { SkillData } from './SkillData';

/** `SkillData.target`. */
const OWN_SIDE = 1;
const CASTER = 4;

/** Whether a skill is for the caster's own side; others are for the enemy. */
export function isForOwnSide({ target }: SkillData): boolean {
  return target.length === 1 && target[0] === OWN_SIDE;
}

export function isForCaster({ target }: SkillData): boolean {
  return target[0] === CASTER;
}
