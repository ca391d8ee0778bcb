import { AbsActor } from '#core/Actor/AbsActor';
import type { Node } from '#engine/Scene/Node';
import type { BattleWorld } from '../Scene/BattleWorld';
import type { BattleActor } from './BattleActor';

/** The base of units and shots. */
export abstract class AbsGameActor extends AbsActor {
  declare scene: BattleWorld | null;
  /** Radius of the model's outline around its origin. */
  private radius = 0;

  override get target(): BattleActor | null {
    return super.target as BattleActor | null;
  }

  override set target(value: BattleActor | null) {
    super.target = value;
  }

  protected override onInitModel(_model: Node): void {
    this.radius = radiusOf(this.collider?.points ?? []);
  }

  /** Radius of the circle around its position that contains its outline, however it is turned. */
  get reach(): number {
    const { model, entity, radius } = this;
    if (!model || radius === 0) return 0;
    const scale = Math.max(Math.abs(entity.scaleX), Math.abs(entity.scaleY));
    const ownScale = Math.max(Math.abs(model.scaleX), Math.abs(model.scaleY));
    return scale * (radius * ownScale + Math.abs(model.x) + Math.abs(model.y));
  }
}

function radiusOf(points: readonly number[]): number {
  let farthest = 0;
  for (let at = 0; at + 1 < points.length; at += 2) {
    farthest = Math.max(farthest, Math.hypot(points[at], points[at + 1]));
  }
  return farthest;
}
