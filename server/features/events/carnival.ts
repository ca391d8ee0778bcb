import { Command } from '#core/Net/Command';
import { CarnivalCfg } from '#game/Config/CarnivalCfg';
import { ConstantCfg } from '#game/Config/ConstantCfg';
import { ActivityType } from '#game/Config/Ids/ActivityType';
import { Constant } from '#game/Config/Ids/Constant';
import type { CarnivalData } from '#game/Config/Item/CarnivalData';
import type { CarnivalProgress } from '#game/Protocol/Activity';
import type { Call } from '../../world/Call';
import type { Feature } from '../../world/Feature';
import { refuse } from '../../world/Refusal';
import type { World } from '../../world/World';
import { eventOf } from './events';

interface Carnival extends CarnivalProgress {
  /** The run of the event that this belongs to. */
  run: number;
}

declare module '../../world/Role' {
  interface Role {
    carnival: Carnival;
  }
}

/** Rounds of goals that are reached by recruiting. */
export const carnival: Feature = {
  parts: {
    carnival: (_role, world) => newCarnival(world),
  },

  login: ({ carnival }) => ({ data: { carnival } }),

  newDay(role, world) {
    if (eventOf(ActivityType.Carnival, world).run !== role.carnival.run) role.carnival = newCarnival(world);
  },

  tellNewDay: tellCarnival,

  onDeed(call, deed, count, recruit) {
    const { carnival } = call.role;
    if (deed !== 'recruit' || !eventOf(ActivityType.Carnival, call.world).isOpen) return;
    carnival.am += count * ConstantCfg.ins.getValue(Constant.CarnivalPoints, recruit - 1);
    tellCarnival(call);
  },

  commands: {
    [Command.CarnivalRewardReq](call) {
      const { carnival } = call.role;
      const due = goalsOf(carnival).filter(
        ({ id, amount }) => amount <= carnival.am && !carnival.rwIds.includes(id),
      );
      if (due.length === 0) refuse('没有可领取的奖励');
      carnival.rwIds.push(...due.map(({ id }) => id));
      call.purse.grant(due.flatMap(({ payItem1 }) => payItem1));
      tellCarnival(call);
      return undefined;
    },

    [Command.CarnivalRoundRewardReq](call) {
      const { carnival } = call.role;
      const goals = goalsOf(carnival);
      const isDone = goals.length > 0 && goals.every(({ id }) => carnival.rwIds.includes(id));
      if (!isDone || carnival.roundRw === 1) refuse('没有可领取的奖励');
      call.purse.grant(goals.flatMap(({ payItem2 }) => payItem2));
      carnival.roundRw = 1;
      startNextRound(carnival);
      tellCarnival(call);
      return undefined;
    },
  },
};

function newCarnival(world: World): Carnival {
  return { round: 1, am: 0, rwIds: [], roundRw: 0, run: eventOf(ActivityType.Carnival, world).run };
}

/** Points beyond the last goal count for the next round. The last round stays on display when it is complete. */
function startNextRound(carnival: Carnival): void {
  const most = Math.max(...goalsOf(carnival).map(({ amount }) => amount));
  if (!CarnivalCfg.ins.list.some(({ round }) => round === carnival.round + 1)) return;
  Object.assign(carnival, { round: carnival.round + 1, am: carnival.am - most, rwIds: [], roundRw: 0 });
}

function goalsOf({ round }: Carnival): CarnivalData[] {
  return CarnivalCfg.ins.list.filter(goal => goal.round === round);
}

function tellCarnival(call: Call): void {
  call.push(Command.CarnivalInfoChangeResp, { carnival: call.role.carnival });
}
