import { AbsAction } from '#core/Actor/AbsAction';
import type { AbsActor } from '#core/Actor/AbsActor';
import { ActorStatus } from '#core/Actor/ActorStatus';
import { MathUtils } from '#core/Utils/MathUtils';

/** Walks straight to a point: the base of everything that walks. */
export abstract class AbsWalkAct<Actor extends AbsActor, Args = any> extends AbsAction<Actor, Args> {
  protected override readonly status: ActorStatus = ActorStatus.Move;

  protected hasTarget = false;
  protected targetX = 0;
  protected targetY = 0;
  /** The remaining distance. */
  protected distance = 0;
  private directionX = 0;
  private directionY = 0;

  /** Heads for a point. */
  protected walkTo(x: number, y: number): void {
    const { entity } = this.actor;
    this.hasTarget = true;
    this.targetX = x;
    this.targetY = y;
    this.distance = MathUtils.distance2(entity.x, entity.y, x, y);
    this.directionX = this.distance > 0 ? (x - entity.x) / this.distance : 0;
    this.directionY = this.distance > 0 ? (y - entity.y) / this.distance : 0;
  }

  protected override onUpdate(dt: number): void {
    const step = this.actor.speed * dt;
    if (this.distance > 0 && this.distance > step) {
      this.distance -= step;
      this.updateLocation(step);
    } else {
      this.arrive();
      this.next();
    }
  }

  protected updateLocation(step: number): void {
    const { entity } = this.actor;
    entity.setPosition(entity.x + step * this.directionX, entity.y + step * this.directionY);
    this.upZindex();
  }

  /** Puts the walker exactly on the point. */
  protected arrive(): void {
    this.actor.setPosition(this.targetX, this.targetY);
    this.upZindex();
  }

  /** Lower units are drawn in front. */
  protected upZindex(): void {
    const { entity } = this.actor;
    entity.zIndex = MathUtils.getZIndex(entity.y);
  }

  /** The point is reached. */
  protected next(): void {
    this.finish();
  }
}
