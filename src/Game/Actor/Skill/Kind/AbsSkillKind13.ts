import { AbsSkill } from '../AbsSkill';

/** Takes effect on the whole field, from its middle. */
export class AbsSkillKind13 extends AbsSkill {}
