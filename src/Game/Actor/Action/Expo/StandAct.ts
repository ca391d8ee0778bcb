import { AbsAction } from '#core/Actor/AbsAction';
import { ActionType } from '#core/Actor/ActionType';
import { ActorStatus } from '#core/Actor/ActorStatus';
import { MathUtils } from '#core/Utils/MathUtils';
import type { ExpoActor } from '../../ExpoActor';

/** Stands for some seconds, then makes a gesture. */
export class StandAct extends AbsAction<ExpoActor> {
  override readonly type = ActionType.SameBlock;
  protected override readonly status = ActorStatus.Idle;
  private left = 0;

  protected override onStart(): boolean {
    this.actor.playAnim('stand');
    this.left = MathUtils.randomInt(5, 10);
    return true;
  }

  protected override onUpdate(dt: number): void {
    this.left -= dt;
    if (this.left <= 0) this.finish();
  }

  protected override onFinish(): void {
    this.actor.wait();
  }
}
