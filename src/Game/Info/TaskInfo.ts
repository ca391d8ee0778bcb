import type { TaskData } from '../Config/Item/TaskData';
import { GoalInfo } from './GoalInfo';
import type { ItemAmount } from './ItemAmount';

export { GoalState as TaskState } from './GoalInfo';

/** A task of one of the lists in `TaskMrg`. */
export class TaskInfo extends GoalInfo<TaskData> {
  /** The list that it is in. */
  get type(): number {
    return this.data.type;
  }

  /** What is to be done. */
  get taskType(): number {
    return this.data.taskType;
  }

  get param(): readonly number[] {
    return this.data.param;
  }

  get name(): string {
    return this.data.name;
  }

  get total(): number {
    return this.data.count;
  }

  get reward(): ItemAmount {
    return this.data.reward;
  }
}
