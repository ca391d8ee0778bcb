import { AbsAction } from '#core/Actor/AbsAction';
import { ActionType } from '#core/Actor/ActionType';
import { ActorStatus } from '#core/Actor/ActorStatus';
import type { BattleActor } from '../BattleActor';

export class IdleAct extends AbsAction<BattleActor> {
  override readonly type = ActionType.SameBlock;
  protected override readonly status = ActorStatus.Idle;

  protected override onStart(): boolean {
    this.actor.playAnim('stand');
    return true;
  }
}
