/*
 * Keeps the progress of tasks in four lists, and hands out their rewards and the chests for
 * points. Progress comes in two ways: deeds are added up, and heights such as a level are read
 * from the role. Both end in the same counts, capped at the goal of the task, and the status is
 * derived from these counts and the finished ids. Changes go to the client as they happen, and a
 * new day or week drops what was stored for the lists concerned.
 */
import { Command } from '#core/Net/Command';
import { ChapterCfg } from '#game/Config/ChapterCfg';
import { ChapterType, DUNGEON_TYPES } from '#game/Config/Ids/ChapterType';
import { FuncShopType } from '#game/Config/Ids/FuncShopType';
import { TaskKind } from '#game/Config/Ids/TaskKind';
import type { TaskData } from '#game/Config/Item/TaskData';
import { ItemCfg } from '#game/Config/ItemCfg';
import { TaskActiveCfg } from '#game/Config/TaskActiveCfg';
import { TaskCfg } from '#game/Config/TaskCfg';
import { BagType } from '#game/Protocol/Bag';
import { TaskList, type TaskListState } from '#game/Protocol/Task';
import type { Call } from '../../world/Call';
import type { Deed } from '../../world/Deed';
import type { Feature } from '../../world/Feature';
import { refuse } from '../../world/Refusal';
import type { Role } from '../../world/Role';
import { read } from '../../world/read';
import type { World } from '../../world/World';
import { gradeAt } from '../battle/ladder';

interface Tasks {
  /** The progress of each task. */
  counts: Record<number, number>;
  /** Tasks whose reward was taken. */
  finished: number[];
  /** By list: the points, and the chests taken for them. */
  points: Record<number, number>;
  chests: number[];
}

declare module '../../world/Role' {
  interface Role {
    tasks: Tasks;
  }
}

const LISTS = [TaskList.Day, TaskList.Week, TaskList.Guild, TaskList.FirstDays];
const FIRST_DAYS = 7;

const GOLDEN = 2;
const GOODS_OF_THE_DAY = 1;

/** The kind of task for which a deed counts. If there is an `of`, the deed must have the same. */
const KINDS: Readonly<Partial<Record<Deed, readonly (readonly [kind: TaskKind, of?: number])[]>>> = {
  patrol: [[TaskKind.Patrol]],
  quickPatrol: [[TaskKind.QuickPatrol]],
  recruit: [[TaskKind.Recruit], [TaskKind.GoldenRecruit, GOLDEN]],
  win: [[TaskKind.WinChapter, ChapterType.Main]],
  battle: [[TaskKind.Battle]],
  sweep: [[TaskKind.Battle]],
  kill: [[TaskKind.Kill]],
  raiseCard: [[TaskKind.RaiseCard]],
  raiseWeapon: [[TaskKind.RaiseWeapon]],
  raiseChart: [[TaskKind.RaiseChart]],
  raisePet: [[TaskKind.RaisePet]],
  intensify: [[TaskKind.Intensify]],
  refine: [[TaskKind.Refine]],
  breakUp: [[TaskKind.BreakUp]],
  contribute: [[TaskKind.Contribute]],
  bargain: [[TaskKind.Bargain]],
  buyGoods: [[TaskKind.BuyGoods, GOODS_OF_THE_DAY]],
  buyFuncGoods: [[TaskKind.BuyGuildGoods, FuncShopType.Guild]],
  buyPower: [[TaskKind.BuyPower]],
  spendPower: [[TaskKind.SpendPower]],
  video: [[TaskKind.Video]],
};

/** Kinds of tasks that check the player's progress. */
const HEIGHTS: Readonly<Record<number, (role: Role, param: number) => number>> = {
  [TaskKind.KingLevel]: ({ king }) => king.lv,
  [TaskKind.CardsOwned]: ({ cards }) => cards.length,
  // The highest single place counts, not the sum of all.
  [TaskKind.SlotLevel]: ({ equipmentSlots }) => Math.max(...equipmentSlots),
  // Gives 1 or 0, so passing a chapter is progress of one step.
  [TaskKind.PassChapter]: (role, chapter) => Number(hasPassed(role, chapter)),
  [TaskKind.WornQuality]: ({ belongings }, quality) =>
    belongings.bag.filter(({ sid, t }) => t === BagType.Worn && ItemCfg.ins.getData(sid)!.quality >= quality)
      .length,
  // While since is 0 the grade is 0, whatever the points are.
  [TaskKind.ArenaGrade]: ({ arena }) => (arena.since > 0 ? gradeAt(arena.points) : 0),
};

/** The tasks of the day, the week, the guild and the first seven days. */
export const tasks: Feature = {
  parts: {
    // The state is put on the role before it is returned, because count reads it from there. A new
    // role starts with one login counted.
    tasks(role) {
      role.tasks = { counts: {}, finished: [], points: {}, chests: [] };
      count(role, TaskKind.Login, 1);
      return role.tasks;
    },
  },

  login(role, world) {
    // Measured before the state is built, so that the answer already holds progress made since the
    // last check.
    measure(role);
    return { task: { ...stateOf(role, TaskCfg.ins.list, LISTS), t4: hasFirstDays(role, world) ? 0 : 1 } };
  },

  // The lists are emptied before the login is counted. The other way round, the login of the new
  // day would be deleted along with the old counts. The tasks of the first days are not emptied.
  newDay(role, { clock }) {
    forget(role, TaskList.Day);
    forget(role, TaskList.Guild);
    if (clock.isNewWeek(role.day)) forget(role, TaskList.Week);
    count(role, TaskKind.Login, 1);
  },

  tellNewDay: call => tell(call, TaskCfg.ins.list, LISTS),

  onDeed(call, deed, times, of) {
    // One deed can feed several kinds: a recruit with an `of` of 2 counts for Recruit and
    // GoldenRecruit, one with another value for Recruit alone. A task has a single kind, so no row
    // turns up twice.
    const changed = (KINDS[deed] ?? [])
      .filter(([, wanted]) => wanted === undefined || wanted === of)
      .flatMap(([kind]) => count(call.role, kind, times, of));
    tell(call, changed);
  },

  // Heights are not reported by deeds, so they are compared with the stored counts here.
  settle: call => tell(call, measure(call.role)),

  commands: {
    [Command.TaskInfoReq]: ({ role }) => ({ task: stateOf(role, TaskCfg.ins.list, LISTS) }),

    [Command.TaskAwardReq](call, body) {
      const { role, purse, world } = call;
      const task = TaskCfg.ins.getData(read.int(body, 'id'));
      // Only status 1 passes, which rules out both unfinished tasks and those already rewarded.
      if (!task || statusOf(role, task) !== 1 || !isOpen(role, task, world))
        return refuse('任务奖励不可领取');
      const { finished, points } = role.tasks;
      finished.push(task.id);
      points[task.type] = (points[task.type] ?? 0) + (task.active ?? 0);
      purse.grant(task.reward);
      // The list is named as well, because its points have changed. Without it the message would
      // carry the task alone.
      tell(call, [task], [task.type]);
      return undefined;
    },

    [Command.TaskActiveAwardReq]({ role, purse }, body) {
      const chest = TaskActiveCfg.ins.getData(read.int(body, 'id'));
      const { points, chests } = role.tasks;
      // Points are compared and not spent, so one total serves several chests: 60 points open a
      // chest for 20 and also one for 60.
      const isReached = chest && (points[chest.type] ?? 0) >= chest.active;
      if (!isReached || chests.includes(chest.id)) return refuse('宝箱不可领取');
      chests.push(chest.id);
      purse.grant(chest.reward);
      return { al: stateOf(role, [], [chest.type]).al };
    },
  },

  orders: {
    /** Completes a task. */
    task(call, [id]) {
      const task = TaskCfg.ins.getData(Number(id)) ?? refuse('没有这个任务');
      // Only the count is filled up. The reward must still be taken by request.
      call.role.tasks.counts[task.id] = task.count;
      tell(call, [task]);
    },
  },
};

/** Counts something for all tasks that ask for it; returns those that have changed. */
function count({ tasks }: Role, kind: TaskKind, times: number, of = 0): TaskData[] {
  // Tasks that are already full are left out, so the client is not told about them again. For
  // battles the type must fit the first param too.
  const rows = TaskCfg.ins.list.filter(
    ({ id, taskType, param, count }) =>
      taskType === kind &&
      (tasks.counts[id] ?? 0) < count &&
      (kind !== TaskKind.Battle || isBattleOf(param[0], of)),
  );
  // With 4 of 5 counted, 3 more give 5 and not 7.
  for (const { id, count } of rows) tasks.counts[id] = Math.min((tasks.counts[id] ?? 0) + times, count);
  return rows;
}

/** All dungeons count as the first of them. */
function isBattleOf(wanted: number, type: number): boolean {
  // Only the type of the deed is mapped to the first dungeon, so a task for dungeons must name
  // that first type. Types outside the dungeons have to match exactly.
  return wanted === (DUNGEON_TYPES.includes(type) ? DUNGEON_TYPES[0] : type);
}

/** Checks the role's progress, and returns the tasks that have changed. Progress is never lost again. */
function measure(role: Role): TaskData[] {
  const { counts } = role.tasks;
  return TaskCfg.ins.list.filter(({ id, taskType, param, count }) => {
    // Kinds without an entry in HEIGHTS give 0, which is not above any stored count, so tasks that
    // add up deeds are left alone. A level of 8 for a goal of 5 is stored as 5, and later calls
    // then report no change.
    const height = Math.min(HEIGHTS[taskType]?.(role, param[0]) ?? 0, count);
    if (height <= (counts[id] ?? 0)) return false;
    counts[id] = height;
    return true;
  });
}

function hasPassed({ progress }: Role, chapterId: number): boolean {
  const type = ChapterCfg.ins.getData(chapterId)?.type;
  // Chapters of one type are compared by id: a pid of 12 also passes chapter 10. This relies on
  // ids that rise within a type.
  return progress.types.some(({ t, pid }) => t === type && pid >= chapterId);
}

/**
 * Finished tasks and chests are stored as bare ids for all lists together, so the ids that belong
 * to this list are looked up first and those of the others stay.
 */
function forget({ tasks }: Role, list: TaskList): void {
  const ids = TaskCfg.ins.list.filter(({ type }) => type === list).map(({ id }) => id);
  const chests = TaskActiveCfg.ins.getDataByType(list).map(({ id }) => id);
  for (const id of ids) delete tasks.counts[id];
  tasks.finished = tasks.finished.filter(id => !ids.includes(id));
  tasks.chests = tasks.chests.filter(id => !chests.includes(id));
  delete tasks.points[list];
}

/** 0 running, 1 done, 2 with its reward taken. */
function statusOf({ tasks }: Role, { id, count }: TaskData): number {
  // Looked at first, since the count stays at the goal after the reward was taken and would give 1
  // again.
  if (tasks.finished.includes(id)) return 2;
  return (tasks.counts[id] ?? 0) >= count ? 1 : 0;
}

/** Each goal of the first days opens on its day. Its reward can also be taken later. */
function isOpen(role: Role, { type, day }: TaskData, world: World): boolean {
  // Rewards of guild tasks can be taken only while the role is in a guild, though their progress
  // is counted regardless.
  if (type === TaskList.Guild) return role.guild.gid > 0;
  return type !== TaskList.FirstDays || day <= ageOf(role, world);
}

function hasFirstDays(role: Role, world: World): boolean {
  return ageOf(role, world) <= FIRST_DAYS;
}

/** The age of the role in days, from 1. */
function ageOf({ createdAt }: Role, { clock }: World): number {
  // A role created today is 1 day old, and one created yesterday 2, whatever the hour.
  return clock.day() - clock.day(createdAt) + 1;
}

/**
 * Rows and lists are chosen independently: a chest needs its list without tasks, most progress
 * needs tasks without lists. Tasks and points that have no entry yet are sent as 0.
 */
function stateOf(role: Role, rows: readonly TaskData[], lists: readonly TaskList[]): TaskListState {
  const { counts, points, chests } = role.tasks;
  return {
    tasks: rows.map(row => ({ id: row.id, st: statusOf(role, row), c: counts[row.id] ?? 0 })),
    al: lists.map(list => ({
      t: list,
      ac: points[list] ?? 0,
      ids: chests.filter(id => TaskActiveCfg.ins.getData(id)?.type === list),
    })),
  };
}

function tell(call: Call, rows: readonly TaskData[], lists: readonly TaskList[] = []): void {
  // Without rows nothing is sent, even if lists are given.
  if (rows.length > 0) call.push(Command.TaskChangeResp, stateOf(call.role, rows, lists));
}
