import { ArenaTaskCfg } from '../../../Config/ArenaTaskCfg';
import type { ArenaTaskData } from '../../../Config/Item/ArenaTaskData';
import { type ArenaState, type ArenaTask, type ArenaTaskEntry, TaskState } from '../../../Protocol/Arena';

/** A task and how far the player is with it. */
export interface ArenaTaskVo {
  readonly row: ArenaTaskData;
  readonly entry: ArenaTaskEntry;
}

/** The tasks of one type in the order of their table. */
export function tasksOf({ tasks }: ArenaState, type: ArenaTask): ArenaTaskVo[] {
  const rows = ArenaTaskCfg.ins.getDatasByType(type) ?? [];
  return rows.map(row => ({
    row,
    entry: tasks.find(({ id }) => id === row.id) ?? { id: row.id, c: 0, st: TaskState.Running },
  }));
}
