import { AbsBABuff, type HarmShare } from '../AbsBABuff';
import { baseOf } from '../baseOf';

/**
 * A shield. Values: the percentage of a hit that it takes, the percentage of this that it loses, and its strength, as a
 * percentage of something (see `baseOf`).
 */
export class Buff203 extends AbsBABuff {
  protected override onStart(): void {
    super.onStart();
    const actor = this.actor!;
    const [, , base, percent] = this.param;
    const shield = Math.floor(baseOf(actor.attr, base) * percent * 0.01);
    if (shield > 0) actor.shield = shield;
  }

  override shareHarm(damage: number): HarmShare {
    const routed = damage * this.param[0] * 0.01;
    return { hp: Math.floor(damage - routed), shield: Math.floor(routed * this.param[1] * 0.01) };
  }

  protected override onFinish(): void {
    this.actor!.shield = 0;
  }
}
