/*
 * Binds the generic config table to `TaskData` rows, adding no lookups.
 */
import { AbsConfig } from '#core/Config/AbsConfig';
import { TaskData } from './Item/TaskData';

/** The tasks. */
export class TaskCfg extends AbsConfig<TaskData> {
  static get ins(): TaskCfg {
    return TaskCfg.only(TaskCfg, TaskData);
  }
}
