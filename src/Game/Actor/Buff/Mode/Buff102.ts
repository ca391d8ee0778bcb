import { BattleUtils } from '../../../Utils/BattleUtils';
import { AbsBABuff } from '../AbsBABuff';

/**
 * A holder that is hit often in a short time may learn a skill, and keeps it. Values: chance, one that is unused, how
 * often at most, the number of hits and also the seconds in which they count, the skill.
 */
export class Buff102 extends AbsBABuff {
  private hits = 0;
  private times = 0;

  protected override onStart(): void {
    super.onStart();
    this.setTiggerTime(this.param[3]);
  }

  protected override onTigger(): void {
    this.hits = 0;
  }

  override onAttacked(): void {
    const [chance, , most, needed, skill] = this.param;
    this.hits++;
    if (this.hits < needed || this.times >= most || !BattleUtils.isDrawn(chance)) return;
    this.times++;
    this.actor!.addSkill(skill);
  }
}
