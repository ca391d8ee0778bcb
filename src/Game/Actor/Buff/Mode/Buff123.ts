import type { BattleActor } from '../../BattleActor';
import { AbsDetonateDotHarmBuff } from '../AbsDetonateDotHarmBuff';

/** Wounds tear open. A survivor gets the buffs that are listed from the third value on. */
export class Buff123 extends AbsDetonateDotHarmBuff {
  protected override detonate(holder: BattleActor, harm: number): void {
    this.deal(holder, harm);
    holder.addBuffList(this.param.slice(2));
  }
}
