import { Node } from '#engine/Scene/Node';
import { MoveToAct } from './MoveToAct';

/** How near a pet goes, as a share of its skill's reach. */
const NEAR = 0.7;

/** A pet follows its target until it is well within reach. */
export class PetMoveToTargetAct extends MoveToAct {
  private stopDistance = 0;

  protected override onStart(): boolean {
    this.actor.playAnim('run');
    this.initParams();
    return true;
  }

  /** Aims at where the target is now. */
  private initParams(): void {
    const { actor } = this;
    const { target } = actor;
    if (!target) {
      this.finish();
      return;
    }
    const { x, y } = target.entity;
    this.stopDistance = NEAR * (actor.getSkill()?.distance ?? 0);
    this.walkTo(x, y);
    actor.isFlip = actor.entity.x < x;
  }

  protected override onUpdate(dt: number): void {
    this.initParams();
    if (this.isRunning && this.distance >= this.stopDistance) super.onUpdate(dt);
  }

  /** Drawn in front of everything else. */
  protected override upZindex(): void {
    this.actor.entity.zIndex = Node.MAX_Z - 5;
  }
}
