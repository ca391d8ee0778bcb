import type { BattleActor } from '../../BattleActor';
import { AbsDetonateDotHarmBuff } from '../AbsDetonateDotHarmBuff';

/**
 * Frostbite shatters. The holder and its neighbours get the buff in the fifth value, which lasts longer for each
 * frostbite by the seconds in the sixth.
 */
export class Buff124 extends AbsDetonateDotHarmBuff {
  protected override detonate(holder: BattleActor, harm: number): void {
    const [, , , , buff, seconds] = this.param;
    const units = [...this.findMyCampActors(holder), holder];
    const more = seconds * this.dotsOf(holder).length;
    this.deal(holder, harm);
    // The dead refuse buffs.
    for (const unit of units) unit.addBuff(buff)?.incTime(more);
  }
}
