import { AbsSkill } from '../AbsSkill';

/** Goes off around its caster, or around a given place: a stamp, a swing, a shout. */
export class AbsSkillKind14 extends AbsSkill {
  protected override init(): void {
    this.placeAt(this.startLocation ?? this.caster.entity);
  }
}
