import { EffectActor } from '../EffectActor';
import { AbsDeathAct } from './AbsDeathAct';

const EFFECT = 'Effect-死亡';

/** A monster's death: a puff in its place, and later it leaves the scene for its pool. */
export class DieAct extends AbsDeathAct {
  protected override readonly length = 5;

  protected override onStart(): boolean {
    EffectActor.get(EFFECT).init(this.actor, { scale: 1 });
    return super.onStart();
  }

  protected override onFinish(): void {
    this.actor.scene?.removeActor(this.actor);
  }
}
