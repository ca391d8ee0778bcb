import type { CastleActor } from '../../CastleActor';
import { AbsWalkAct } from '../AbsWalkAct';

/** The base of walking in front of the castle. */
export abstract class AbsCastleMoveAct extends AbsWalkAct<CastleActor> {
  /** Walks to a point, and faces it. */
  protected headFor(x: number, y: number): void {
    this.walkTo(x, y);
    this.actor.isFlip = x > this.actor.entity.x;
  }
}
