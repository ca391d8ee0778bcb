import { AbsDeathAct } from './AbsDeathAct';

/** A tower's death. It stays in its place, hidden, until the next wave brings it back. */
export class TowerDieAct extends AbsDeathAct {
  protected override readonly length = 0.5;
}
