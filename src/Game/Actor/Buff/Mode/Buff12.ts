import type { SkillInfo } from '../../../Info/SkillInfo';
import { AbsBABuff } from '../AbsBABuff';

/** Skills of one type cool down faster. */
export class Buff12 extends AbsBABuff {
  /** Remembered, since a tower that is merged meanwhile gets new skills. */
  private hastened: readonly SkillInfo[] = [];

  protected override onStart(): void {
    const [type, percent] = this.param;
    this.hastened = this.actor!.skills.filter(({ data }) => data!.type === type);
    for (const skill of this.hastened) skill.setCdDecRate(0.01 * percent);
  }

  protected override onStop(): void {
    for (const skill of this.hastened) skill.setCdDecRate(-0.01 * this.param[1]);
    this.hastened = [];
  }
}
