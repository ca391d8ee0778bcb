import { ActorStatus } from '#core/Actor/ActorStatus';
import { BattleUtils } from '../../../Utils/BattleUtils';
import { AbsBABuff } from '../AbsBABuff';
import { Buff11 } from './Buff11';

/** Hides: nobody can aim at the holder. A unit that is revealed already cannot hide. */
export class Buff10 extends AbsBABuff {
  protected override onStart(): void {
    super.onStart();
    const actor = this.actor!;
    if (actor.buffCtrl.buffs.some(buff => buff instanceof Buff11)) return;
    actor.setStatus(ActorStatus.Hide);
    actor.entity.opacity = BattleUtils.HideOpacity;
  }

  protected override onFinish(): void {
    this.actor!.removeStatus(ActorStatus.Hide);
    this.actor!.entity.opacity = 255;
  }
}
