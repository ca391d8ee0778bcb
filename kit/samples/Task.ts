import { Command } from '#core/Net/Command';
import { CarnivalCfg } from '#game/Config/CarnivalCfg';
import { TaskMrg } from '#game/Manager/TaskMrg';
import type { CarnivalProgress } from '#game/Protocol/Activity';
import { push } from '../push';
import type { Samples } from '../samples';

/** A round of the carnival with some points, and some rewards taken. */
const carnival =
  (round: number, am: number, taken: number, roundRw = 0) =>
  () => {
    const goals = CarnivalCfg.ins.list.filter(goal => goal.round === round);
    const rwIds = goals.slice(0, taken).map(({ id }) => id);
    const carnival: CarnivalProgress = { round, am, rwIds, roundRw };
    push(Command.CarnivalInfoChangeResp, { carnival });
  };

const DONE = [101, 103, 108, 110, 111].map(id => `task ${id}`);

/** One of the day's chests has been taken, and the next one can be opened. */
function takeChest(): void {
  const al = [{ t: TaskMrg.TYPE_DAILY, ac: 45, ids: [101] }];
  push(Command.TaskActiveAwardResp, { al });
}

export default {
  TaskPanel: { orders: DONE },
  'TaskPanel:chests': { orders: DONE, event: takeChest },
  'TaskPanel:week': { taps: ['root/bottom/tab1'] },
  SevenDayGoalPanel: { orders: ['task 4101'] },
  CarnivalPanel: { event: carnival(1, 95, 2) },
  'CarnivalPanel:round': { event: carnival(2, 800, 6) },
  'CarnivalPanel:end': { event: carnival(4, 3000, 6, 1) },
} satisfies Samples;
