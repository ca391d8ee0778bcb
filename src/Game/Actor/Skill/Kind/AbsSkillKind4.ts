import { MathUtils } from '#core/Utils/MathUtils';
import { AbsSkillKind3 } from './AbsSkillKind3';

const LOWEST = 50;
const HIGHEST = 80;

/** Flies in an arc to where its target was at the cast, and strikes there. */
export class AbsSkillKind4 extends AbsSkillKind3 {
  protected override readonly ownModel = 'Prefab/gongjian';

  private readonly height = MathUtils.randomFloat(LOWEST, HIGHEST);
  private way = 0;
  /** How high it is over the straight line to its aim. */
  private lift = 0;

  protected override init(): void {
    super.init();
    this.way = this.distance;
  }

  protected override fly(step: number): void {
    super.fly(step);
    const flown = 1 - this.distance / this.way;
    const lift = 4 * this.height * flown * (1 - flown);
    this.entity.y += lift - this.lift;
    this.lift = lift;
  }
}
