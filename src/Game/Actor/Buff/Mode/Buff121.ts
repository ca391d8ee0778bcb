import type { BattleActor } from '../../BattleActor';
import { AbsDetonateDotHarmBuff } from '../AbsDetonateDotHarmBuff';

/**
 * Burns explode. The holder and its neighbours share the damage if the fifth value is 0; otherwise each takes all of
 * it.
 */
export class Buff121 extends AbsDetonateDotHarmBuff {
  protected override detonate(holder: BattleActor, harm: number): void {
    const units = [holder, ...this.findMyCampActors(holder)];
    const share = this.param[4] === 0 ? harm / units.length : harm;
    for (const unit of units) this.deal(unit, share);
  }
}
