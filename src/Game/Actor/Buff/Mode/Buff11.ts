import { BattleUtils } from '../../../Utils/BattleUtils';
import { AbsBABuff } from '../AbsBABuff';
import { Buff10 } from './Buff10';

/** Reveals the holder, so that it cannot hide. If it is hidden already, it can be seen, but still not be aimed at. */
export class Buff11 extends AbsBABuff {
  protected override onStart(): void {
    super.onStart();
    this.actor!.entity.opacity = 255;
  }

  protected override onFinish(): void {
    const { buffCtrl, entity } = this.actor!;
    if (buffCtrl.buffs.some(buff => buff instanceof Buff10)) entity.opacity = BattleUtils.HideOpacity;
  }
}
