import { AbsAction } from '#core/Actor/AbsAction';
import { ActionType } from '#core/Actor/ActionType';
import { ActorStatus } from '#core/Actor/ActorStatus';
import type { CastleActor } from '../../CastleActor';
import { EffectActor } from '../../EffectActor';

const EFFECT = 'Effect-死亡';
/** Seconds until it leaves the scene. */
const REST = 1;

/** Shows a puff in the unit's place, and removes the unit soon afterwards. */
export class CastleDieAct extends AbsAction<CastleActor> {
  override readonly type = ActionType.Block;
  protected override readonly status = ActorStatus.Die;
  private left = 0;

  protected override onStart(): boolean {
    EffectActor.get(EFFECT).init(this.actor, { scale: 1 });
    this.actor.active = false;
    this.left = REST;
    return true;
  }

  protected override onUpdate(dt: number): void {
    this.left -= dt;
    if (this.left <= 0) this.finish();
  }

  protected override onFinish(): void {
    const { actor } = this;
    actor.setStatus(ActorStatus.Die);
    actor.scene?.removeActor(actor, true);
  }
}
