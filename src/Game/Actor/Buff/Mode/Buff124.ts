import type { BattleActor } from '../../BattleActor';
import { AbsDetonateDotHarmBuff } from '../AbsDetonateDotHarmBuff';

/**
 * Frostbite shatters: the holder and his neighbours get the buff of the fifth value, longer by the seconds of the
 * sixth for each frostbite.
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
