import type { SkillData } from '../../Config/Item/SkillData';

/** The last `SkillData.kind` that can do without time. */
const LAST_INSTANT = 2;

/** Whether a skill strikes once, in the moment in which it appears, and ends. */
export function isInstant({ time, kind }: SkillData): boolean {
  return time <= 0 && kind <= LAST_INSTANT;
}
