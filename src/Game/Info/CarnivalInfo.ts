import type { CarnivalData } from '../Config/Item/CarnivalData';
import { GoalInfo } from './GoalInfo';
import type { ItemAmount } from './ItemAmount';

export { GoalState as CarnivalState } from './GoalInfo';

/** A goal of the carnival. All goals of a round count the same points, each up to its own total. */
export class CarnivalInfo extends GoalInfo<CarnivalData> {
  override get count(): number {
    return super.count;
  }

  override set count(points: number) {
    super.count = Math.min(points, this.total);
  }

  get round(): number {
    return this.data.round;
  }

  get total(): number {
    return this.data.amount;
  }

  get reward(): ItemAmount {
    return this.data.payItem1;
  }

  /** For the whole round; most goals have none. */
  get roundReward(): ItemAmount {
    return this.data.payItem2;
  }
}
