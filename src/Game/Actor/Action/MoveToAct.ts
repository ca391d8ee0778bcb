import { MathUtils } from '#core/Utils/MathUtils';
import type { BattleActor } from '../BattleActor';
import { AbsWalkAct } from './AbsWalkAct';

/** The base of walking in a battle. */
export abstract class MoveToAct<Args = any> extends AbsWalkAct<BattleActor, Args> {
  protected override upZindex(): void {
    const { entity, zIdxOffset } = this.actor;
    entity.zIndex = MathUtils.getZIndex(entity.y - zIdxOffset);
  }

  protected override onFinish(): void {
    this.actor.idle();
  }
}
