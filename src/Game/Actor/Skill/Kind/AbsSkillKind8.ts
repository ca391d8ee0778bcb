import { AbsSkill } from '../AbsSkill';

/** Flies in one of four directions. Enemies are hit when it touches them, and again when it ends. */
export class AbsSkillKind8 extends AbsSkill {
  protected override init(): void {
    this.placeAt(this.caster.getWeaponPoint());
    this.aimAlong(this.angle, this.row.distance);
    this.face();
  }

  protected override onUpdate(dt: number): void {
    if (!this.isLive) return;
    const step = this.row.speed * dt;
    if (this.distance <= step) {
      this.strike();
      return;
    }
    this.fly(step);
    this.interval -= dt;
    if (this.interval <= 0 && this.checkCollider()) this.distance = 0;
  }
}
