import type { BattleActor } from '../../BattleActor';
import { AbsDetonateDotHarmBuff } from '../AbsDetonateDotHarmBuff';

/** Wounds tear open. Survivors get the buffs that the values from the third on name. */
export class Buff123 extends AbsDetonateDotHarmBuff {
  protected override detonate(holder: BattleActor, harm: number): void {
    this.deal(holder, harm);
    holder.addBuffList(this.param.slice(2));
  }
}
