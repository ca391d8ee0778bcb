import { AbsConfig } from '#core/Config/AbsConfig';
import { TaskActiveData } from './Item/TaskActiveData';

/** The chests of the task lists. */
export class TaskActiveCfg extends AbsConfig<TaskActiveData> {
  static get ins(): TaskActiveCfg {
    return TaskActiveCfg.only(TaskActiveCfg, TaskActiveData);
  }

  private readonly types = this.groupBy(row => row.type);

  getDataByType(type: number): readonly TaskActiveData[] {
    return this.types.get(type) ?? [];
  }

  /** The full length of a list's bar. */
  getMaxActiveByType(type: number): number {
    return Math.max(0, ...this.getDataByType(type).map(row => row.active));
  }
}
