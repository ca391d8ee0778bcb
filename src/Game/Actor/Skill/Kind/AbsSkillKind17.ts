import { MathUtils } from '#core/Utils/MathUtils';
import type { Point } from '../../../Scene/BattleWorld';
import { AbsSkill } from '../AbsSkill';

/** Degrees a frame. */
const ANGLE_SPEED = 5;

/** Spirals out from its caster until it touches somebody, or strikes at the end of its way. */
export class AbsSkillKind17 extends AbsSkill {
  private centre: Point = { x: 0, y: 0 };
  private orbit = 0;

  protected override init(): void {
    this.centre = this.caster.getWeaponPoint();
    this.circle(0);
  }

  protected override onUpdate(dt: number): void {
    if (!this.isLive) return;
    this.circle(this.row.speed * dt);
    if (this.orbit > this.row.distance) this.strike();
    else if (this.isTickDue(dt) && this.checkCollider()) this.toPool();
    else this.countLife(dt);
  }

  private circle(step: number): void {
    const { centre, orbit } = this;
    this.angle -= ANGLE_SPEED;
    const radian = this.angle * MathUtils.Deg2Rad;
    this.setPosition(centre.x + orbit * Math.cos(radian), centre.y + orbit * Math.sin(radian));
    this.entity.rotation = this.angle;
    this.orbit += step;
  }
}
