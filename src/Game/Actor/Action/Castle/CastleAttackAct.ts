import { AbsAction } from '#core/Actor/AbsAction';
import { ActionType } from '#core/Actor/ActionType';
import { ActorStatus } from '#core/Actor/ActorStatus';
import type { CastleActor } from '../../CastleActor';

/** Seconds from the beginning of the swing to the blow. */
const STRIKE_DELAY = 0.26;

/** One blow at the target, if there still is one when it falls. */
export class CastleAttackAct extends AbsAction<CastleActor> {
  override readonly type = ActionType.Block;
  protected override readonly status = ActorStatus.Attack;
  private strikeIn = 0;

  protected override onStart(): boolean {
    this.actor.playAnim('attack', 1);
    this.strikeIn = STRIKE_DELAY;
    return true;
  }

  protected override onUpdate(dt: number): void {
    if (this.strikeIn <= 0) return;
    this.strikeIn -= dt;
    if (this.strikeIn <= 0) this.actor.target?.hurt(this.actor.atk);
  }

  override animCompleteHandler(): void {
    this.finish();
  }

  protected override onFinish(): void {
    this.actor.guard();
  }
}
