import { LangCfg } from '#core/Config/LangCfg';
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

  /** In the player's language. */
  get name(): string {
    const { langNameId, name } = this.data;
    return langNameId ? LangCfg.ins.getConfContent(langNameId, name) : name;
  }

  get total(): number {
    return this.data.count;
  }

  get reward(): ItemAmount {
    return this.data.reward;
  }
}
