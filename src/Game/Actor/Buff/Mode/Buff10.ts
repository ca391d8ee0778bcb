import { ActorStatus } from '#core/Actor/ActorStatus';
import { BattleUtils } from '../../../Utils/BattleUtils';
import { AbsBABuff } from '../AbsBABuff';
import { Buff11 } from './Buff11';

/** Hides the holder, so that nobody can aim at it. A revealed unit cannot hide. */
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
