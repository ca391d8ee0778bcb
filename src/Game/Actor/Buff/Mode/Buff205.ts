import { BuffType } from '../../../Config/Ids/BuffType';
import { AbsBABuff } from '../AbsBABuff';

/** Makes the holder invincible and removes its debuffs. */
export class Buff205 extends AbsBABuff {
  protected override onStart(): void {
    super.onStart();
    const actor = this.actor!;
    actor.invincible = true;
    for (const buff of actor.buffCtrl.getBuffsByBuffType(BuffType.Debuff)) actor.buffCtrl.removeBuff(buff);
    // A freeze that is removed early does not undo itself.
    actor.freeze = false;
  }

  protected override onFinish(): void {
    this.actor!.invincible = false;
  }
}
