import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';
import { UIMrg } from '#core/Manager/UIMrg';
import { ClassUtils } from '#core/Utils/ClassUtils';
import type { Node } from '#engine/Scene/Node';
import { CarnivalCfg } from '#game/Config/CarnivalCfg';
import { ItemId } from '#game/Config/Ids/ItemId';
import { TaskCfg } from '#game/Config/TaskCfg';
import { TaskInfo, TaskState } from '#game/Info/TaskInfo';
import { BagMrg } from '#game/Manager/BagMrg';
import { CarnivalMrg } from '#game/Manager/CarnivalMrg';
import { TaskMrg } from '#game/Manager/TaskMrg';
import { findTaskWay } from '#game/Manager/taskWays';
import '#game/modules';
import { toldTips } from '#kit/reading/told';
import { wordsOf } from '#kit/reading/words';
import { clearScreen } from '#kit/showSample';
import { tap } from '#kit/visit/tap';
import { Visit } from '#kit/visit/Visit';
import { TestWorld } from '#kit/world';

const DAY = 'root/panes/dayTask';
const GOALS = 'root/scrollView/view/content';
const CARNIVAL = 'carnival/scrollView/view/content';

let world: TestWorld;
let visit: Visit;
const said = toldTips();

beforeAll(async () => {
  world = await TestWorld.open();
  visit = new Visit(world);
});
beforeEach(() => clearScreen());
afterAll(() => world.close());

const has = (item: ItemId) => BagMrg.ins.getCount(item);
const marksOf = (chest: Node) =>
  ['ndLock', 'effect', 'ndCheck'].filter(name => chest.find(name)!.active).join();

async function pressTwice(node: Node): Promise<void> {
  UIMrg.close('GainPanel');
  tap(node);
  world.game.run(0.1);
  await visit.press(node);
}

async function passMidnight(): Promise<void> {
  await world.order('clock midnight');
  for (let seconds = 0; seconds < 40; seconds++) await world.pass(1000);
}

test('what a task and its chest bring is given once, and a new day begins from nothing', async () => {
  const row = (index: number) => visit.node('TaskPanel', `${DAY}/scrollView/view/content`).children[index];
  const chest = () => visit.node('TaskPanel', `${DAY}/progress/progressBar/items`).children[0];
  const points = () => visit.text('TaskPanel', `${DAY}/progress/progressBar/active/txtActive`);
  const isLit = () => visit.node('TaskPanel', 'root/bottom/tab0/reddot').active;

  // Logging in is a task, too.
  await world.order('task 103');
  await visit.show('TaskPanel');
  expect([wordsOf(row(0)), wordsOf(row(1))]).toEqual([
    expect.arrayContaining(['1/1', '领取']),
    expect.arrayContaining(['3/3', '领取']),
  ]);
  const diamonds = has(ItemId.Diamond);
  await pressTwice(row(0).find('btnReceive')!);
  expect([has(ItemId.Diamond) - diamonds, points(), marksOf(chest())]).toEqual([10, '10', 'ndLock']);

  // The answer is lost with the connection, not the reward.
  UIMrg.close('GainPanel');
  tap(row(0).find('btnReceive')!);
  await world.until(() => world.role.tasks.finished.includes(103));
  await world.reconnect();
  expect([has(ItemId.Diamond) - diamonds, points(), marksOf(chest())]).toEqual([25, '20', 'effect']);
  expect(row(0).parent!.children.filter(node => wordsOf(node).includes('已领取'))).toHaveLength(2);

  const gold = has(ItemId.Gold);
  expect(isLit()).toBe(true);
  await pressTwice(chest());
  expect([has(ItemId.Gold) - gold, marksOf(chest()), isLit(), said]).toEqual([2000, 'ndCheck', false, []]);
  await visit.press(chest());
  expect([has(ItemId.Gold) - gold, UIMrg.isShowPanel('ItemPanel')]).toEqual([2000, true]);

  UIMrg.close('ItemPanel');
  await passMidnight();
  expect([points(), marksOf(chest()), isLit()]).toEqual(['0', 'ndLock', true]);
  expect(wordsOf(row(0))).toContain('领取');
});

test('the goals of the first days open with their day', async () => {
  const tab = (day: number) => visit.node('SevenDayGoalPanel', `root/layout/tab${day - 1}`);
  const first = () => visit.node('SevenDayGoalPanel', GOALS).children[0];
  const locks = () => [1, 2, 3, 4, 5, 6, 7].filter(day => tab(day).find('lock')!.active);
  await world.order('task 4206');
  await world.order('task 4306');
  await visit.show('SevenDayGoalPanel');
  expect([locks(), tab(2).find('reddot')!.active, tab(3).find('reddot')!.active]).toEqual([
    [3, 4, 5, 6, 7],
    true,
    false,
  ]);
  await visit.press(tab(3));
  expect(wordsOf(first())).not.toContain('领取');
  await visit.press(tab(2));
  const scrolls = has(ItemId.KingScroll);
  await pressTwice(first().find('btnReceive')!);
  expect([has(ItemId.KingScroll) - scrolls, tab(2).find('reddot')!.active]).toEqual([80, false]);
  await passMidnight();
  expect([locks(), tab(3).find('reddot')!.active]).toEqual([[4, 5, 6, 7], true]);
});

test('one tap takes all that the carnival owes, and its rounds follow one another', async () => {
  const rows = () => visit.node('CarnivalPanel', CARNIVAL).children;
  const round = () =>
    wordsOf(visit.node('CarnivalPanel', 'carnival/round')).find(words => words.includes('/'));
  const isDue = () => visit.node('CarnivalPanel', 'carnival/round/reddot').active;
  const recruit = async (times: number) => {
    world.server.world.happen(world.role, call => call.note('recruit', times, 1));
    await world.settle();
  };
  await visit.show('CarnivalPanel');
  await recruit(5);
  expect([round(), rows().filter(row => row.find('reddot')!.active)]).toEqual([
    '0/6',
    [rows()[0], rows()[1]],
  ]);
  const gold = has(ItemId.Gold);
  await pressTwice(rows()[1]);
  expect([has(ItemId.Gold) - gold, round(), isDue()]).toEqual([3000, '2/6', false]);
  await visit.press(visit.node('CarnivalPanel', 'carnival/round'));

  const lasts = CarnivalCfg.ins.list.filter(({ payItem2 }) => payItem2.length > 0);
  for (const { round: number, amount, payItem2 } of lasts) {
    await recruit(amount / 10);
    await visit.press(rows()[0]);
    expect([round(), isDue()]).toEqual(['6/6', true]);
    const [item, count] = payItem2.at(-1)!;
    const before = BagMrg.ins.getCount(item);
    await pressTwice(visit.node('CarnivalPanel', 'carnival/round'));
    expect(BagMrg.ins.getCount(item) - before).toBe(count);
    expect(CarnivalMrg.ins.data!.round).toBe(Math.min(number + 1, lasts.length));
  }
  // Nothing comes after the last.
  expect([round(), isDue(), CarnivalMrg.ins.redDotState, said]).toEqual(['6/6', false, false, []]);

  await visit.pressIn('CarnivalPanel', 'carnival/title/btnRecruit');
  await visit.see('StorePanel');
  expect(UIMrg.isShowPanel('CarnivalPanel')).toBe(false);
});

test('each task leads to where it is done, as far as the player may go there', async () => {
  const tasks = TaskCfg.ins.list.map(row => TaskInfo.create(row));
  const ways = new Map(tasks.map(task => [JSON.stringify(findTaskWay(task)), task]));
  const guildTask = TaskMrg.ins.getTask(4503)!;

  await world.order('chapter 1');
  await visit.show('TaskPanel');
  TaskMrg.ins.goByType(guildTask);
  expect([said, UIMrg.isShowPanel('TaskPanel')]).toEqual([['功能未开放'], true]);

  await world.order('chapter 12');
  expect(findTaskWay(guildTask).panels.at(-1)).toBe('GangListPanel');
  await world.order('guild');
  for (const task of ways.values()) {
    const way = findTaskWay(task).panels.map(panel => (typeof panel === 'string' ? panel : panel[0]));
    const end = way.at(-1);
    if (!end || !ClassUtils.getClassByName(end)) continue;
    await visit.show('TaskPanel');
    TaskMrg.ins.goByType(task);
    await visit.see(end);
    expect([task.name, UIMrg.isShowPanel('TaskPanel')]).toEqual([task.name, false]);
  }
});

test('a task waits until the place where it is done is open', async () => {
  const shown = () => {
    const rows = visit.node('TaskPanel', `${DAY}/scrollView/view/content`).children;
    return rows.filter(({ active }) => active).map(row => wordsOf(row)[0]);
  };
  await world.order('chapter 1');
  await visit.show('TaskPanel');
  const inReach = shown();
  UIMrg.close('TaskPanel');
  await world.order('chapter 12');
  await visit.show('TaskPanel');
  expect([inReach.length, shown().length]).toEqual([7, 12]);
});

test('a goal that was reached in the first days still pays after them', async () => {
  const DAY_LENGTH = 86_400_000;
  await world.pass(10 * DAY_LENGTH);
  await visit.show('SevenDayGoalPanel');
  await visit.press(visit.node('SevenDayGoalPanel', 'root/layout/tab2'));
  const goal = TaskMrg.ins.getTask(4306)!;
  expect(goal.status).toBe(TaskState.Complete);
  await visit.press(visit.node('SevenDayGoalPanel', GOALS).children[0].find('btnReceive')!);
  expect([goal.status, said]).toEqual([TaskState.Finish, []]);
});
