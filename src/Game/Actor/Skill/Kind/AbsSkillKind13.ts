import { AbsSkill } from '../AbsSkill';

/** Happens in the middle of the field, for all of it. */
export class AbsSkillKind13 extends AbsSkill {}
