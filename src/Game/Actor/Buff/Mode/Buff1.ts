import { AbsBABuff } from '../AbsBABuff';

/** Heals a share of the most hit points, at once and then at an interval. */
export class Buff1 extends AbsBABuff {
  protected override onStart(): void {
    super.onStart();
    this.setTiggerTime(this.param[1]);
    this.onTigger();
  }

  protected override onTigger(): void {
    const { attr } = this.actor!;
    this.actor!.changeHp(Math.floor(attr.hpMax * this.param[0] * 0.01 * (1 + attr.recoverHpRate)));
  }
}
