import { AbsAction } from '#core/Actor/AbsAction';
import { ActionType } from '#core/Actor/ActionType';
import { ActorStatus } from '#core/Actor/ActorStatus';
import { MathUtils } from '#core/Utils/MathUtils';
import type { BattleActor } from '../BattleActor';

/** Pushed back along the ground, fast at first. The unit stays on the board. */
export class RepelAct extends AbsAction<BattleActor, [direction: number, distance: number, speed: number]> {
  override readonly type = ActionType.Block;
  protected override readonly status = ActorStatus.Repel;

  private duration = 0;
  private time = 0;
  private startX = 0;
  private startY = 0;
  private wayX = 0;
  private wayY = 0;

  protected override onStart([direction, distance, speed]: [number, number, number]): boolean {
    if (distance <= 0 || speed <= 0) return false;
    const { entity } = this.actor;
    this.duration = distance / speed;
    this.time = 0;
    this.startX = entity.x;
    this.startY = entity.y;
    this.wayX = distance * Math.cos(direction);
    this.wayY = distance * Math.sin(direction);
    this.actor.playAnim('idea');
    return true;
  }

  protected override onUpdate(dt: number): void {
    const { entity, scene } = this.actor;
    this.time = Math.min(this.time + dt, this.duration);
    const share = (this.time / this.duration - 1) ** 3 + 1;
    let x = this.startX + this.wayX * share;
    let y = this.startY + this.wayY * share;
    if (scene) {
      const { bounds } = scene;
      x = MathUtils.clamp(x, bounds.x, bounds.x + bounds.width);
      y = MathUtils.clamp(y, bounds.y, bounds.y + bounds.height);
    }
    entity.setPosition(x, y);
    entity.zIndex = MathUtils.getZIndex(y);
    if (this.time >= this.duration) this.finish();
  }
}
