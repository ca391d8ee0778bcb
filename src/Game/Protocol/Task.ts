import type { Command } from '#core/Net/Command';

/** The lists of tasks, as the tables number them. */
export enum TaskList {
  Day = 1,
  Week = 2,
  Guild = 3,
  FirstDays = 4,
}

export interface TaskProgress {
  id: number;
  st: number;
  c: number;
}

export interface TaskActiveState {
  t: number;
  ac: number;
  ids: number[];
}

export interface TaskListState {
  tasks: TaskProgress[];
  al: TaskActiveState[];
  t4?: number;
}

declare module '#core/Net/Protocol' {
  interface Requests {
    [Command.TaskInfoReq]: Nothing;
    [Command.TaskAwardReq]: { id: number };
    /** The chest for the points of a list. */
    [Command.TaskActiveAwardReq]: { id: number };
  }

  interface Replies {
    [Command.TaskInfoResp]: { task: TaskListState };
    /** What has changed. */
    [Command.TaskChangeResp]: TaskListState;
    [Command.TaskActiveAwardResp]: Pick<TaskListState, 'al'>;
  }
}
