import { AbsSkill } from '../AbsSkill';
import { SkillHurters } from '../SkillHurters';

/** Flies straight through all enemies in its way and hits each of them once. */
export class AbsSkillKind9 extends AbsSkill {
  protected override init(): void {
    const { row } = this;
    this.placeAt(this.caster.getWeaponPoint());
    this.aim();
    this.face();
    this.distance = row.distance;
    if (row.speed !== 0) this.hurters = new SkillHurters(row.targetNum);
  }

  protected aim(): void {
    if (this.target) this.aimAt(this.target.getHitPoint());
    else this.aimAlong(this.angle, 0);
  }

  protected override onUpdate(dt: number): void {
    super.onUpdate(dt);
    const { speed } = this.row;
    if (!this.isLive || speed === 0) return;
    if (this.distance > 0) this.fly(speed * dt);
    if (this.isSpent) this.toPool();
  }

  protected get isSpent(): boolean {
    return this.distance <= 0;
  }
}
