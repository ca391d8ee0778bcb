import { AbsInfo } from '../../Core/Info/AbsInfo';
import { InfoEvent } from '../../Core/Info/InfoEvent';
import type { TaskData } from '../Config/Item/TaskData';
import type { ItemAmount } from './NetItem';

export enum TaskState {
  Accept = 0,
  /** Done; the reward waits. */
  Complete = 1,
  /** The reward was taken. */
  Finish = 2,
}

/** A task and how far the player is with it. */
export class TaskInfo extends AbsInfo<TaskData> {
  private _status = TaskState.Accept;
  private _count = 0;

  constructor(private readonly task: TaskData) {
    super(task);
  }

  get status(): TaskState {
    return this._status;
  }

  set status(status: TaskState) {
    if (status === this._status) return;
    this._status = status;
    this.emit(InfoEvent.StateChanged);
  }

  get count(): number {
    return this._count;
  }

  set count(count: number) {
    if (count === this._count) return;
    this._count = count;
    this.emit(InfoEvent.CountChanged);
  }

  override get data(): TaskData {
    return this.task;
  }

  get id(): number {
    return this.task.id;
  }

  /** The list that it is in, as in `TaskMrg`. */
  get type(): number {
    return this.task.type;
  }

  /** What is to be done. */
  get taskType(): number {
    return this.task.taskType;
  }

  get param(): readonly number[] {
    return this.task.param;
  }

  get name(): string {
    return this.task.name;
  }

  get reward(): ItemAmount {
    return this.task.reward;
  }

  /** The count that completes it. */
  get total(): number {
    return this.task.count;
  }
}
