import { AbsAction } from '#core/Actor/AbsAction';
import { ActionType } from '#core/Actor/ActionType';
import { ActorStatus } from '#core/Actor/ActorStatus';
import { stopTweens, tween } from '#engine/Motion/Tween';
import { Node } from '#engine/Scene/Node';
import type { PetActor } from '../PetActor';

/** Pixels over which a pet grows, at its own speed. */
export const PET_DOOR_WAY = 60;

/** A pet comes out of the king's building. Nobody can hit it meanwhile. */
export class PetAppearAct extends AbsAction<PetActor> {
  override readonly type = ActionType.Block;
  protected override readonly status = ActorStatus.Appear;

  protected override onStart(): boolean {
    const { actor } = this;
    const { entity, siteX, speed } = actor;
    actor.isFlip = entity.x <= siteX;
    entity.zIndex = Node.MAX_Z - 5;
    // It may still be on its way in.
    stopTweens(entity);
    tween(entity)
      .to(PET_DOOR_WAY / speed, { scale: 1, x: siteX })
      .call(() => this.finish())
      .start();
    return true;
  }

  protected override onStop(): void {
    stopTweens(this.actor.entity);
  }

  protected override onFinish(): void {
    this.actor.idle();
  }
}
