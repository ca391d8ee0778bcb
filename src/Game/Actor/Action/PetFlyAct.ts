import { AbsAction } from '#core/Actor/AbsAction';
import { MathUtils } from '#core/Utils/MathUtils';
import { device } from '#engine/Device/Device';
import type { Vec2 } from '#engine/Math/Vec2';
import type { PetActor } from '../PetActor';

/** Pixels between the rings on which walks end. */
const RING = 30;
const LEAST_SPEED = 100;

/** A pet strolls around a point, and rests now and then. */
export class PetFlyAct extends AbsAction<PetActor, [origin: Vec2, radius: number]> {
  private origin: Vec2 = { x: 0, y: 0 };
  private radius = 0;
  private restIn = 0;
  private direction = 0;
  private distance = 0;

  protected override onStart([origin, radius]: [Vec2, number]): boolean {
    this.origin = origin;
    this.radius = radius;
    this.restIn = 0;
    this.walk();
    return true;
  }

  protected override onUpdate(dt: number): void {
    if (this.restIn > 0) {
      this.restIn -= dt;
      if (this.restIn <= 0) this.next();
    } else if (this.distance > 0) {
      this.step((LEAST_SPEED | this.actor.speed) * dt);
    } else {
      this.next();
    }
  }

  private next(): void {
    if (device.nature.random() > 0.5) this.walk();
    else this.rest();
  }

  private walk(): void {
    const { actor, origin } = this;
    const { x, y } = actor.entity;
    const way = RING * MathUtils.randomInt(0, this.radius / RING);
    const angle = 360 * device.nature.random() * MathUtils.Deg2Rad;
    const goal = MathUtils.to(origin.x, origin.y, angle, way);
    this.direction = Math.atan2(goal.y - y, goal.x - x);
    this.distance = MathUtils.distance2(x, y, goal.x, goal.y);
    actor.isFlip = x <= goal.x;
    actor.playAnim('run');
  }

  private rest(): void {
    this.upZindex();
    this.restIn = MathUtils.randomInt(2, 5);
    this.actor.playAnim('stand');
  }

  private step(step: number): void {
    const { entity } = this.actor;
    this.distance -= step;
    entity.setPosition(
      entity.x + step * Math.cos(this.direction),
      entity.y + step * Math.sin(this.direction),
    );
    this.upZindex();
  }

  private upZindex(): void {
    const { entity } = this.actor;
    entity.zIndex = MathUtils.getZIndex(entity.y - this.origin.y);
  }
}
