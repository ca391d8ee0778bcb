import { BattleUtils } from '../../../Utils/BattleUtils';
import { AbsBABuff } from '../AbsBABuff';

/**
 * A holder that is hurt while it has few hit points left may learn a skill, and keeps it. Values: chance, hit points in
 * per cent, how often at most, seconds between two times, the skill.
 */
export class Buff101 extends AbsBABuff {
  private isArmed = true;
  private times = 0;

  protected override onStart(): void {
    super.onStart();
    this.setTiggerTime(this.param[3]);
  }

  protected override onTigger(): void {
    this.isArmed = true;
  }

  override onHurted(): void {
    const actor = this.actor!;
    const [chance, share, most, , skill] = this.param;
    if (!this.isArmed || this.times >= most || !BattleUtils.isDrawn(chance)) return;
    if ((100 * actor.hp) / actor.hpMax >= share) return;
    this.times++;
    this.isArmed = false;
    actor.addSkill(skill);
  }
}
