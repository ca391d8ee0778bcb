import type { CastleActor } from '../../CastleActor';
import { AbsWalkAct } from '../AbsWalkAct';

/** The base of how those before the castle walk. */
export abstract class AbsCastleMoveAct extends AbsWalkAct<CastleActor> {
  /** Sets out for a point, and looks there. */
  protected headFor(x: number, y: number): void {
    this.walkTo(x, y);
    this.actor.isFlip = x > this.actor.entity.x;
  }
}
