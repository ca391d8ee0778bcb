import { MathUtils } from '#core/Utils/MathUtils';
import { MotionStreak } from '#engine/Motion/MotionStreak';
import type { Node } from '#engine/Scene/Node';
import type { Point } from '../../../Scene/BattleWorld';
import { AbsSkill } from '../AbsSkill';

/** Degrees a frame at the widest turn. */
const ANGLE_SPEED = 5;
const STROKE = 12;

/** Spirals in on its target, ever faster and smaller, and strikes in the middle. */
export class AbsSkillKind15 extends AbsSkill {
  private centre: Point = { x: 0, y: 0 };
  private orbit = 0;
  private trail: MotionStreak | null = null;

  protected override init(): void {
    this.centre = this.endLocation ?? this.centre;
    this.orbit = this.row.distance;
    if (this.startLocation) this.placeAt(this.startLocation);
    if (!this.isThere(0)) this.circle(0);
  }

  protected override onInitModel(model: Node): void {
    super.onInitModel(model);
    this.trail = model.getComponent(MotionStreak);
  }

  protected override onUpdate(dt: number): void {
    if (!this.isLive) return;
    const { target } = this;
    const step = this.row.speed * dt;
    if (target && !target.isDie) this.centre = target.getHitPoint();
    if (!this.isThere(step)) {
      this.circle(step);
      return;
    }
    this.turnTo(this.centre);
    this.strike();
  }

  /** The row's first factor is the radius at which it strikes. */
  private isThere(step: number): boolean {
    return this.orbit <= Math.max(step, this.row.roundFctor[0] ?? 0);
  }

  private circle(step: number): void {
    const { entity, centre, orbit, row } = this;
    const radian = this.angle * MathUtils.Deg2Rad;
    const place = {
      x: centre.x + orbit * Math.cos(radian),
      y: centre.y + orbit * Math.sin(radian),
    };
    this.turnTo(place);
    this.placeAt(place);
    entity.scale = MathUtils.clamp((orbit / row.distance) * 1.5, 0.5, 1);
    if (this.trail) this.trail.stroke = STROKE * entity.scale;
    this.angle += (ANGLE_SPEED * row.distance) / orbit;
    this.orbit -= step;
  }

  private turnTo(point: Point): void {
    this.aimAt(point);
    this.face();
  }
}
