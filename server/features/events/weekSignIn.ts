/*
 * Keeps the days signed in the current run of the weekly event, on a free track and a paid one.
 * The current day is not stored but asked of the event whenever a state is built. The stored run
 * tells whether the lists still belong to the current event; when it differs, they are replaced by
 * empty ones. A purchase only sets a mark, and the rewards of both tracks are taken by request.
 */
import { Command } from '#core/Net/Command';
import { ActivityType } from '#game/Config/Ids/ActivityType';
import { ProductId } from '#game/Config/Ids/ProductId';
import { PayWeekCfg } from '#game/Config/PayWeekCfg';
import type { WeekSignState } from '#game/Protocol/Pay';
import type { Feature } from '../../world/Feature';
import { refuse } from '../../world/Refusal';
import type { Role } from '../../world/Role';
import type { World } from '../../world/World';
import { eventOf } from './events';

interface WeekSignIn extends Omit<WeekSignState, 'day'> {
  /** The run of the event that this belongs to. */
  run: number;
}

declare module '../../world/Role' {
  interface Role {
    weekSignIn: WeekSignIn;
  }
}

/** The weekly sign-in, with a paid track. Days that were missed can be signed later. */
export const weekSignIn: Feature = {
  parts: {
    weekSignIn: (_role, world) => newWeek(world),
  },

  login: (role, world) => ({ pay: { week: stateOf(role, world) } }),

  newDay(role, world) {
    // Comparing runs also works after a long absence, when several runs may have passed. The paid
    // mark goes back to 0 with the lists.
    if (eventOf(ActivityType.WeekSignin, world).run !== role.weekSignIn.run) role.weekSignIn = newWeek(world);
  },

  checkOrder({ weekSignIn }, payId) {
    if (payId === ProductId.WeekSignIn && weekSignIn.pay === 1) refuse('已购买');
  },

  handOver({ role }, payId) {
    if (payId === ProductId.WeekSignIn) role.weekSignIn.pay = 1;
  },

  commands: {
    [Command.PayWeekRewardReq](call, body) {
      const { role, purse, world } = call;
      // The lists are the role's own arrays, not copies, so the pushes below change the stored
      // state.
      const { day: today, pay, l1, l2 } = stateOf(role, world);
      const rows = PayWeekCfg.ins.getDatasByGroup(role.battlePass.group) ?? [];
      const row = rows.find(({ day }) => day === body.day && day <= today) ?? refuse('尚未开启');
      const isFree = !l1.includes(row.day);
      // Each track is judged alone. If day 2 was signed free and the paid track bought afterwards,
      // asking for day 2 again grants payItem2 only.
      const isPaid = pay === 1 && !l2.includes(row.day);
      if (!isFree && !isPaid) refuse('已签到');
      if (isFree) l1.push(row.day);
      if (isPaid) l2.push(row.day);
      purse.grant([...(isFree ? row.payItem1 : []), ...(isPaid ? row.payItem2 : [])]);
      call.push(Command.PayWeekInfoResp, { week: stateOf(role, world) });
      return undefined;
    },
  },
};

function newWeek(world: World): WeekSignIn {
  return { pay: 0, l1: [], l2: [], run: eventOf(ActivityType.WeekSignin, world).run };
}

function stateOf({ weekSignIn: { pay, l1, l2 } }: Role, world: World): WeekSignState {
  return { day: eventOf(ActivityType.WeekSignin, world).day, pay, l1, l2 };
}
