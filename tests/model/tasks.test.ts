import { beforeEach, expect, test, vi } from 'vitest';
import { InfoEvent } from '#core/Info/InfoEvent';
import { TimeMrg } from '#core/Manager/TimeMrg';
import { UIMrg } from '#core/Manager/UIMrg';
import { Command } from '#core/Net/Command';
import { TaskInfo, TaskState } from '#game/Info/TaskInfo';
import { ActionOpenMrg } from '#game/Manager/ActionOpenMrg';
import { PlayerMrg } from '#game/Manager/PlayerMrg';
import { TaskMrg } from '#game/Manager/TaskMrg';
import { TestModel } from '#kit/model';

const { TYPE_DAILY, TYPE_WEEK, TYPE_GANG, TYPE_7Day } = TaskMrg;

const model = new TestModel({
  chapter: [{ id: 1, type: 1 }],
  constant: [
    { id: 7, values: [2] },
    { id: 8, values: [3] },
    { id: 9, values: [5] },
  ],
  task: [
    { id: 1, type: TYPE_DAILY },
    { id: 2, type: TYPE_GANG },
    { id: 3, type: TYPE_7Day, day: 3 },
  ],
  taskActive: [20, 40, 60].map(active => ({ id: active, type: TYPE_DAILY, active })),
});
const tasks = TaskMrg.ins;
const { Accept, Complete } = TaskState;
const dots = () => [TYPE_DAILY, TYPE_WEEK, TYPE_GANG, TYPE_7Day].map(type => tasks.getRedDotState(type));
const login = (t4 = 0) =>
  tasks.init({
    tasks: [1, 2, 3].map(id => ({ id, st: Accept, c: 0 })),
    al: [{ t: TYPE_DAILY, ac: 0, ids: [] }],
    t4,
  });
const change = (id: number, st: number) =>
  model.tell(Command.TaskChangeResp, { tasks: [{ id, st, c: 1 }], al: [] });

beforeEach(() => {
  login();
  model.takeRequests();
});

test('records are kept for the run and tell only of real changes', () => {
  const task = tasks.getTask(1)!;
  const heard: string[] = [];
  task.on(InfoEvent.StateChanged, () => heard.push('state'), heard);
  task.on(InfoEvent.CountChanged, () => heard.push('count'), heard);
  change(999, Complete);
  change(1, Complete);
  change(1, Complete);
  login();
  expect(heard).toEqual(['state', 'count', 'state', 'count']);
  expect(tasks.getTask(1)).toBe(task);
});

test('the red dot of a list shines for a finished task and for a chest', () => {
  const chests = (ac: number, ids: number[]) => {
    model.tell(Command.TaskActiveAwardResp, { al: [{ t: TYPE_DAILY, ac, ids }] });
    return tasks.getRedDotState(TYPE_DAILY);
  };
  expect([chests(50, [20]), chests(50, [20, 40])]).toEqual([true, false]);
  change(1, Complete);
  change(2, Complete);
  expect(dots()).toEqual([true, false, true, false]);
});

test('goals of the first days wait for their day, and end with the last', () => {
  const age = vi.spyOn(PlayerMrg.ins, 'existDay', 'get').mockReturnValue(2);
  change(3, Complete);
  expect(tasks.getRedDotState(TYPE_7Day)).toBe(false);
  age.mockReturnValue(3);
  change(3, Complete);
  expect(tasks.getRedDotState(TYPE_7Day)).toBe(true);
  login(1);
  change(3, Complete);
  expect([tasks.has7DayTask, tasks.getRedDotState(TYPE_7Day)]).toEqual([false, false]);
});

test('the tasks of a new day are asked for a minute after midnight, once', () => {
  model.game.now = new Date(2024, 2, 15, 23, 59, 50).getTime();
  login();
  const after = (seconds: number) => {
    model.game.now += seconds * 1000;
    TimeMrg.timer.update(seconds);
    return model.takeRequests().length;
  };
  expect([after(69), after(10), after(10)]).toEqual([0, 1, 0]);
});

test.each([
  // Kind, parameter, the feature that is needed, where it leads.
  [2, 0, 0, null],
  [4, 0, 24, ['StorePanel']],
  [6, 0, 0, ['ChapterPanel']],
  [10, 2, 6, ['JointPanel']],
  [10, 4, 8, ['DungeonsPanel']],
  [10, 9, 42, ['ChapterPanel', 'GangBossPanel']],
  [10, 1, 0, []],
  [16, 0, 41, ['HeroPanel', 'FabaoPanel 2']],
  [25, 0, 0, []],
  [29, 99, 0, ['ChapterPanel']],
  [29, 4001, 0, ['DungeonsPanel']],
  [31, 0, 7, ['ArenaPanel']],
])('task kind %i with %i needs feature %i and leads to %s', (taskType, param, feature, expected) => {
  const task = TaskInfo.create({ taskType, param: [param] } as unknown as TaskInfo['data']);
  const closing = vi.spyOn(UIMrg, 'closeAllExcludeMain').mockReset();
  const isOpen = vi.spyOn(ActionOpenMrg.ins, 'isOpen').mockReturnValue(false);
  if (feature) {
    tasks.goByType(task);
    expect(isOpen).toHaveBeenLastCalledWith(feature);
    expect([model.takeTexts(), closing.mock.calls.length, model.takePanels()]).toEqual([
      ['功能未开放'],
      0,
      [],
    ]);
  }
  isOpen.mockReturnValue(true);
  tasks.goByType(task);
  const panels = model.takePanels().map(([name, data]) => (data === undefined ? name : `${name} ${data}`));
  expect([closing.mock.calls.length, panels]).toEqual(expected ? [1, expected] : [0, []]);
});
