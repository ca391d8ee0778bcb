import { MathUtils } from '#core/Utils/MathUtils';
import type { BattleActor } from '../BattleActor';

/** A throw through the air: the unit moves over the ground, its model in an arc above it. */
export class Flight {
  /** The remaining distance. */
  distance = 0;
  private directionX = 0;
  private directionY = 0;
  private speed = 0;
  private time = 0;
  private launch = 0;
  private gravity = 0;
  /** The height of its model when it is not in the air. */
  private ground = 0;

  constructor(private readonly actor: BattleActor) {}

  /** Direction in radians; the height is reached half-way. */
  start(direction: number, distance: number, height: number, speed: number): void {
    const half = distance / speed / 2;
    this.distance = distance;
    this.directionX = Math.cos(direction);
    this.directionY = Math.sin(direction);
    this.speed = speed;
    this.time = 0;
    this.ground = this.actor.model?.y ?? 0;
    this.launch = half > 0 ? (2 * height) / half : 0;
    this.gravity = half > 0 ? this.launch / half : 0;
  }

  update(dt: number): void {
    const { actor, time } = this;
    const { entity, model } = actor;
    const step = this.speed * dt;
    this.time = time + dt;
    this.distance -= step;
    entity.setPosition(entity.x + step * this.directionX, entity.y + step * this.directionY);
    entity.zIndex = MathUtils.getZIndex(entity.y);
    const height = this.launch * this.time - (this.gravity * this.time ** 2) / 2;
    if (model) model.y = this.ground + Math.max(0, height) / actor.scale;
  }

  /** Back on the ground. */
  land(): void {
    if (this.actor.model) this.actor.model.y = this.ground;
  }
}
