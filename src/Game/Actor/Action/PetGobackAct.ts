import { ActionType } from '#core/Actor/ActionType';
import { tween } from '#engine/Motion/Tween';
import type { PetActor } from '../PetActor';
import { MoveToAct } from './MoveToAct';
import { PET_DOOR_WAY } from './PetAppearAct';

/** A pet walks home and vanishes into the king's building. */
export class PetGobackAct extends MoveToAct {
  declare readonly actor: PetActor;
  override readonly type = ActionType.Block;

  protected override onStart(): boolean {
    const { actor } = this;
    const { siteX, originLocation } = actor;
    actor.isFlip = actor.entity.x < siteX;
    actor.playAnim('run');
    this.walkTo(siteX, originLocation.y - 5);
    return true;
  }

  protected override next(): void {
    const { entity, originLocation, speed } = this.actor;
    tween(entity)
      .to(PET_DOOR_WAY / speed, { scale: 0, x: originLocation.x })
      .start();
    this.finish();
  }
}
