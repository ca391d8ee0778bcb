import { AbsDeathCountBuff } from '../AbsDeathCountBuff';

/** Heals by a share of the attack each time a round of monsters has died. */
export class Buff3 extends AbsDeathCountBuff {
  protected override onCounted(): void {
    const { actor } = this;
    if (!actor || this.count > 0) return;
    const { atk, recoverHpRate } = actor.attr;
    actor.changeHp(Math.floor(atk * this.param[2] * 0.01 * (1 + recoverHpRate)));
  }
}
