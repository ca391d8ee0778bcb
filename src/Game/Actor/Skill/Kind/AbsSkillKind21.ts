import type { BattleActor } from '../../BattleActor';
import { AbsSkillKind9 } from './AbsSkillKind9';

/** One pellet of a fan: pierces as many enemies as its row allows. */
export class AbsSkillKind21 extends AbsSkillKind9 {
  protected override aim(): void {
    this.aimAlong(this.angle, 0);
  }

  /** Hits those it meets, never its target from afar. */
  protected override get isArea(): boolean {
    return true;
  }

  protected override hurt(unit: BattleActor): void {
    super.hurt(unit);
    if (this.hurters) this.hurters.count--;
  }

  protected override get isSpent(): boolean {
    return super.isSpent || (this.hurters?.count ?? 0) <= 0;
  }
}
