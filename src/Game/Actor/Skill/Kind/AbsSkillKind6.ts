import { MathUtils } from '#core/Utils/MathUtils';
import { AbsSkill } from '../AbsSkill';

/** Leaves in any direction, gathers speed, turns to its target and strikes there. */
export class AbsSkillKind6 extends AbsSkill {
  protected override readonly needsModel = true;

  /** The shares of the full speed and of the remaining turn that it makes. Both grow with every frame. */
  private pace = 0.1;
  private turn = 0.05;

  protected override init(): void {
    this.placeAt(this.caster.getWeaponPoint());
    this.entity.rotation = MathUtils.randomInt(0, 360);
  }

  protected override onUpdate(dt: number): void {
    const { target, row } = this;
    if (!this.isLive || !this.collider) return;
    if (target && !target.isDie) this.aimAt(target.getHitPoint());
    this.pace = Math.min(1, this.pace * 1.2);
    this.turn = Math.min(1, this.turn * 1.1);
    this.steer();
    const step = this.pace * row.speed * dt;
    this.fly(step);
    if (this.distance < 2 * step) this.strike();
  }

  private steer(): void {
    const { entity } = this;
    const before = MathUtils.signAngle(entity.rotation);
    this.face();
    if (this.turn === 1) return;
    entity.rotation = before + MathUtils.signAngle(entity.rotation - before) * this.turn;
    this.aimAlong(entity.rotation + 90, this.distance);
  }
}
