import { AbsSkill } from '../AbsSkill';

/** Grows on its way to its target and rages on where that was: a tornado. */
export class AbsSkillKind19 extends AbsSkill {
  private way = 0;

  protected override init(): void {
    const target = this.takeTarget();
    if (!target) {
      this.giveUp();
      return;
    }
    this.placeAt(this.caster.getWeaponPoint());
    this.aimAt(target.getHitPoint());
    this.way = this.distance;
  }

  protected override onUpdate(dt: number): void {
    const step = this.row.speed * dt;
    if (this.distance <= step) {
      super.onUpdate(dt);
    } else if (this.isLive) {
      this.fly(step);
      this.scale = 1 - this.distance / this.way;
    }
  }
}
