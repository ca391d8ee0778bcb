import { AbsAction } from '#core/Actor/AbsAction';
import { ActionType } from '#core/Actor/ActionType';
import { ActorStatus } from '#core/Actor/ActorStatus';
import type { ExpoActor } from '../../ExpoActor';

/** Makes a gesture, then stands again. */
export class WaitAct extends AbsAction<ExpoActor> {
  override readonly type = ActionType.SameBlock;
  protected override readonly status = ActorStatus.Idle;

  protected override onStart(): boolean {
    this.actor.playAnim('wait', 1);
    return true;
  }

  override animCompleteHandler(): void {
    this.finish();
  }

  protected override onFinish(): void {
    this.actor.stand();
  }
}
