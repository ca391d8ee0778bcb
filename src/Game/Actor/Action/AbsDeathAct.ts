/*
 * Switches the actor off at the start, then counts the subclass's length down by frame time and
 * finishes, without switching the actor on again.
 */
import { AbsAction } from '#core/Actor/AbsAction';
import { ActionType } from '#core/Actor/ActionType';
import { ActorStatus } from '#core/Actor/ActorStatus';
import type { BattleActor } from '../BattleActor';

/** Hides a dead unit for a while. */
export abstract class AbsDeathAct extends AbsAction<BattleActor> {
  override readonly type = ActionType.Block;
  protected override readonly status = ActorStatus.Die;
  /** Seconds. */
  protected abstract readonly length: number;
  private left = 0;

  protected override onStart(): boolean {
    this.left = this.length;
    this.actor.active = false;
    return true;
  }

  protected override onUpdate(dt: number): void {
    this.left -= dt;
    // With a length of 1 and steps of 0.4 this finishes at the third update, 0.2 late.
    if (this.left <= 0) this.finish();
  }
}
