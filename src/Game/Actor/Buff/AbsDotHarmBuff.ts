import { HurtType } from '../../Utils/HurtType';
import { AbsBABuff } from './AbsBABuff';
import { baseOf } from './baseOf';

/** Takes hit points at once and in each period. Values: of what, how many per cent, and the period in seconds. */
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

  /** What it would still take until its end. */
  getRemainHarm(): number {
    const period = this.param[2];
    return period > 0 ? Math.ceil(this.time / period) * this.getOneHarm() : 0;
  }
}
