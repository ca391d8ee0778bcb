import type { BattleActor } from '../../BattleActor';
import { AbsDetonateDotHarmBuff } from '../AbsDetonateDotHarmBuff';

/** Poisons act at once, and the neighbours catch as many of them as the fifth value says. */
export class Buff122 extends AbsDetonateDotHarmBuff {
  protected override detonate(holder: BattleActor, harm: number): void {
    const neighbours = this.findMyCampActors(holder);
    this.deal(holder, harm);
    const poisons = this.dotsOf(holder).slice(0, this.param[4]);
    for (const unit of neighbours) for (const { id } of poisons) unit.addBuff(id);
  }
}
