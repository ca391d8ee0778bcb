import type { SkillData } from '../../Config/Item/SkillData';

/** The highest `SkillData.kind` that works without a duration. */
const LAST_INSTANT = 2;

/** Whether a skill strikes once, as soon as it appears, and ends. */
export function isInstant({ time, kind }: SkillData): boolean {
  return time <= 0 && kind <= LAST_INSTANT;
}
