import { HurtType } from '../../Utils/HurtType';
import { AbsBABuff } from './AbsBABuff';
import { baseOf } from './baseOf';

/**
 * Deals damage at once and then at an interval. Values: what the percentage applies to (see `baseOf`), the percentage,
 * and the interval in seconds.
 */
export class AbsDotHarmBuff extends AbsBABuff {
  constructor(
    id: number,
    readonly hurtType: HurtType,
  ) {
    super(id);
  }

  protected override onStart(): void {
    super.onStart();
    this.setTiggerTime(this.param[2]);
    this.onTigger();
  }

  protected override onTigger(): void {
    const actor = this.actor!;
    const harm = Math.floor(this.getOneHarm() * (1 + 0.01 * actor.dotDmgPer));
    actor.changeHp(-harm, this.isOwn ? HurtType.Own : this.hurtType);
  }

  private getOneHarm(): number {
    const [base, percent] = this.param;
    return Math.floor(baseOf(this.actor!.attr, base) * percent * 0.01);
  }

  /** The damage that it would still deal. */
  getRemainHarm(): number {
    const period = this.param[2];
    return period > 0 ? Math.ceil(this.time / period) * this.getOneHarm() : 0;
  }
}
