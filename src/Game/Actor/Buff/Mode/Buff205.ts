import { BuffType } from '../../../Config/Ids/BuffType';
import { AbsBABuff } from '../AbsBABuff';

/** Invincible, and free of whatever weighed on the holder. */
export class Buff205 extends AbsBABuff {
  protected override onStart(): void {
    super.onStart();
    const actor = this.actor!;
    actor.invincible = true;
    for (const buff of actor.buffCtrl.getBuffsByBuffType(BuffType.Debuff)) actor.buffCtrl.removeBuff(buff);
    // What freezes undoes it only when its time is over.
    actor.freeze = false;
  }

  protected override onFinish(): void {
    this.actor!.invincible = false;
  }
}
