import { MathUtils } from '#core/Utils/MathUtils';
import { AbsCastleMoveAct } from './AbsCastleMoveAct';

/** Roams the meadow without rest. */
export class PatrolAct extends AbsCastleMoveAct {
  protected override onStart(): boolean {
    this.actor.playAnim('run');
    this.next();
    return true;
  }

  protected override next(): void {
    this.headFor(3 + MathUtils.randomInt(-100, 100), -250 + MathUtils.randomInt(-150, 150));
  }
}
