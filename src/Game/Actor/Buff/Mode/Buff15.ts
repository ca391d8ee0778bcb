import { AbsBABuff } from '../AbsBABuff';

/** Replaces skills for good. Values: pairs of the old and the new skill. */
export class Buff15 extends AbsBABuff {
  protected override onStart(): void {
    const actor = this.actor!;
    const { param } = this;
    for (let at = 0; at + 1 < param.length; at += 2) {
      if (!actor.getSkillById(param[at])) continue;
      actor.removeSkill(param[at]);
      actor.addSkill(param[at + 1]);
    }
  }
}
