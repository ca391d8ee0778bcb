import { AbsObject } from '#core/Base/AbsObject';
import { TimeMrg } from '#core/Manager/TimeMrg';
import { UIMrg } from '#core/Manager/UIMrg';
import { GeneralTips } from '#core/Module/Tips/GeneralTips';
import { Command } from '#core/Net/Command';
import { GameClient } from '#core/Net/GameClient';
import type { Replies } from '#core/Net/Protocol';
import { DateTimeUtils } from '#core/Utils/DateTimeUtils';
import { say } from '#core/Utils/say';
import { TaskKind } from '../Config/Ids/TaskKind';
import { TaskActiveCfg } from '../Config/TaskActiveCfg';
import { TaskCfg } from '../Config/TaskCfg';
import { TaskActive } from '../Info/TaskActive';
import { TaskInfo, TaskState } from '../Info/TaskInfo';
import { TaskList, type TaskListState } from '../Protocol/Task';
import { ActionOpenMrg } from './ActionOpenMrg';
import { MrgEvent } from './Event/MrgEvent';
import { PlayerMrg } from './PlayerMrg';
import { findTaskWay } from './taskWays';

/** Seconds between two checks of the clock. */
const CHECK_TIME = 10;
/** Milliseconds after midnight until the server has prepared the new day. */
const DAY_DELAY = DateTimeUtils.Minute2Millisecond;

/** The tasks of the day, the week, the guild and the first seven days, with the chests for their points. */
export class TaskMrg extends AbsObject {
  static readonly TYPE_DAILY = TaskList.Day;
  static readonly TYPE_WEEK = TaskList.Week;
  static readonly TYPE_GANG = TaskList.Guild;
  static readonly TYPE_7Day = TaskList.FirstDays;

  private static readonly types = [
    TaskMrg.TYPE_DAILY,
    TaskMrg.TYPE_WEEK,
    TaskMrg.TYPE_GANG,
    TaskMrg.TYPE_7Day,
  ];
  private static _ins: TaskMrg | null = null;

  private readonly tasks: ReadonlyMap<number, TaskInfo>;
  private readonly actives = new Map(TaskMrg.types.map(type => [type, new TaskActive(type)]));
  private readonly redDots = new Map(TaskMrg.types.map(type => [type, false]));
  private _has7DayTask = false;
  /** When the tasks of the next day are asked for. */
  private nextDay = 0;

  static get ins(): TaskMrg {
    return (TaskMrg._ins ??= new TaskMrg());
  }

  constructor() {
    super();
    this.tasks = new Map(TaskCfg.ins.list.map(row => [row.id, TaskInfo.create(row)]));
  }

  init(state: TaskListState): void {
    this.setData(state);
    this.setNextDay();
    this._has7DayTask = state.t4 === 0;
    GameClient.ins.onNetCmd(Command.TaskInfoResp, this.onInfo, this);
    GameClient.ins.onNetCmd(Command.TaskChangeResp, this.onChange, this);
    GameClient.ins.onNetCmd(Command.TaskActiveAwardResp, this.onChange, this);
    TimeMrg.timer.add(this.checkNextDay, this, CHECK_TIME);
    this.checkRedDot();
  }

  // Questions

  /** Whether the goals of the first seven days still run. */
  get has7DayTask(): boolean {
    return this._has7DayTask;
  }

  getTask(id: number): TaskInfo | null {
    return this.tasks.get(id) ?? null;
  }

  getTaskList(type: number): TaskInfo[] {
    return [...this.tasks.values()].filter(task => task.type === type);
  }

  getTaskListByTypeAndDay(type: number, day: number): TaskInfo[] {
    return this.getTaskList(type).filter(task => task.data.day === day);
  }

  getActive(type: number): TaskActive {
    return this.actives.get(type)!;
  }

  getRedDotState(type: number): boolean {
    return this.redDots.get(type) ?? false;
  }

  // Requests

  giveTaskAward(id: number): void {
    GameClient.ins.send(Command.TaskAwardReq, { id });
  }

  /** Takes a chest. */
  giveTaskActiveAward(id: number): void {
    GameClient.ins.send(Command.TaskActiveAwardReq, { id });
  }

  /** Opens the screen on which a task is done. Returns true if that is possible. */
  goByType(task: TaskInfo): true | undefined {
    // There is nowhere to go for it.
    if (task.taskType === TaskKind.Login) return;
    const { feature, store, panels } = findTaskWay(task);
    if (feature && !ActionOpenMrg.ins.isOpen(feature)) {
      GeneralTips.show(say('功能未开放'));
      return;
    }
    UIMrg.closeAllExcludeMain();
    if (store) UIMrg.call('StorePanel', store);
    for (const panel of panels) {
      if (typeof panel === 'string') UIMrg.show(panel);
      else UIMrg.show(...panel);
    }
    return true;
  }

  // Packets of the server

  /** Takes over a whole state. */
  private setData(state: TaskListState): void {
    this.apply(state);
    this.emit(MrgEvent.TaskInfoChange);
  }

  private apply({ tasks = [], al = [] }: Partial<TaskListState>): void {
    for (const { id, st, c } of tasks) {
      const task = this.getTask(id);
      if (!task) continue;
      task.status = st;
      task.count = c;
    }
    for (const { t, ac, ids } of al) {
      const active = this.actives.get(t);
      if (active) Object.assign(active, { active: ac, awardIds: ids });
    }
  }

  private onInfo({ task }: Replies[Command.TaskInfoResp]): void {
    this.setData(task);
    this.checkRedDot();
  }

  private onChange(change: Partial<TaskListState>): void {
    this.apply(change);
    this.emit(MrgEvent.TaskAwardChange);
    this.checkRedDot();
  }

  private setNextDay(): void {
    this.nextDay = DateTimeUtils.getNextDayZero(TimeMrg.serverTime) + DAY_DELAY;
  }

  private checkNextDay(): void {
    if (TimeMrg.serverTime < this.nextDay) return;
    this.setNextDay();
    GameClient.ins.send(Command.TaskInfoReq);
  }

  // Red dots

  checkRedDot(): void {
    for (const type of TaskMrg.types) this.redDots.set(type, this.hasReward(type));
    this.emit(MrgEvent.RedDotStateChange);
  }

  private hasReward(type: number): boolean {
    if (type === TaskMrg.TYPE_7Day && !this._has7DayTask) return false;
    return this.getTaskList(type).some(isDue) || this.checkActiveRedDot(type);
  }

  /** Whether a chest of a list waits. */
  checkActiveRedDot(type: number): boolean {
    const { active, awardIds } = this.getActive(type);
    return TaskActiveCfg.ins
      .getDataByType(type)
      .some(row => row.active <= active && !awardIds.includes(row.id));
  }
}

/** Whether the reward can be taken. Goals of later days wait for their day. */
function isDue({ status, type, data }: TaskInfo): boolean {
  if (status !== TaskState.Complete) return false;
  return type !== TaskMrg.TYPE_7Day || data.day <= PlayerMrg.ins.existDay;
}
