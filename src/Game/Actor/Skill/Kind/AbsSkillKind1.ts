import { AbsSkill } from '../AbsSkill';

/** Takes effect where its caster stands: a claw, a song. */
export class AbsSkillKind1 extends AbsSkill {
  protected override init(): void {
    this.placeAt(this.caster.entity);
  }
}
