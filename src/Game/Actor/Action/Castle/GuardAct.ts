import { ActorStatus } from '#core/Actor/ActorStatus';
import { MathUtils } from '#core/Utils/MathUtils';
import { MainScene } from '../../../Scene/MainScene';
import type { CastleActor } from '../../CastleActor';
import { AbsCastleMoveAct } from './AbsCastleMoveAct';

/** Pixels within which a guard notices a bandit, and strikes at it. */
const SIGHT = 200;
const REACH = 20;

/** Guards a post: attacks every bandit that comes near, and returns when none is left. */
export class GuardAct extends AbsCastleMoveAct {
  protected override onStart(): boolean {
    const { actor } = this;
    const { x, y } = actor.target?.entity ?? actor.standPt;
    actor.playAnim('run');
    this.headFor(x, y);
    return true;
  }

  protected override onUpdate(dt: number): void {
    const { actor } = this;
    if (!actor.target) this.lookOut();
    if (actor.hasStatus(ActorStatus.Move)) {
      this.aim();
      super.onUpdate(dt);
    }
    if (actor.target && distanceOf(actor, actor.target) < REACH) actor.attack();
  }

  private lookOut(): void {
    const { actor } = this;
    const enemy = MainScene.ins?.getTarget(actor);
    if (!enemy || distanceOf(actor, enemy) >= SIGHT) return;
    actor.target = enemy;
    actor.removeStatus(ActorStatus.Idle);
    actor.setStatus(ActorStatus.Move);
    actor.playAnim('run');
  }

  /** Bandits move, so the guard has to follow them; the post stays where it is. */
  private aim(): void {
    const { target, standPt } = this.actor;
    if (target) this.headFor(target.entity.x, target.entity.y);
    else if (this.targetX !== standPt.x || this.targetY !== standPt.y) this.headFor(standPt.x, standPt.y);
  }

  /** Back at the post, it looks towards the middle. */
  protected override next(): void {
    const { actor } = this;
    actor.removeStatus(ActorStatus.Move);
    actor.setStatus(ActorStatus.Idle);
    actor.isFlip = actor.entity.x < 0;
    actor.playAnim('stand');
  }

  protected override onStop(): void {
    this.actor.removeStatus(ActorStatus.Idle);
  }
}

function distanceOf({ entity: a }: CastleActor, { entity: b }: CastleActor): number {
  return MathUtils.distance2(a.x, a.y, b.x, b.y);
}
