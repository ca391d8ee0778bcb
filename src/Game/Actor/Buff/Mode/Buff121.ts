import type { BattleActor } from '../../BattleActor';
import { AbsDetonateDotHarmBuff } from '../AbsDetonateDotHarmBuff';

/** Burns explode: the holder and his neighbours share the harm, or each takes all of it if the fifth value says so. */
export class Buff121 extends AbsDetonateDotHarmBuff {
  protected override detonate(holder: BattleActor, harm: number): void {
    const units = [holder, ...this.findMyCampActors(holder)];
    const share = this.param[4] === 0 ? harm / units.length : harm;
    for (const unit of units) this.deal(unit, share);
  }
}
