/*
 * Gives out two separate rewards: a series of daily sign-ins, each with an extra reward for a
 * video, and rewards for minutes spent online. The sign-in state holds the time, day and status of
 * the last step, and each request replaces it whole. The list of online rewards is emptied on a
 * new day, while the sign-in works out from its stored time whether a day has passed.
 */
import { Command } from '#core/Net/Command';
import { OnlineCfg } from '#game/Config/OnlineCfg';
import { SignInCfg } from '#game/Config/SignInCfg';
import { SIGN_IN_DAYS, type SignInState, SignInStatus } from '#game/Protocol/SignIn';
import type { Feature } from '../../world/Feature';
import { refuse, refuseValue } from '../../world/Refusal';
import { read } from '../../world/read';

declare module '../../world/Role' {
  interface Role {
    signIn: SignInState;
    /** Rewards for time online that were taken today. */
    onlineRewards: number[];
  }
}

const CANNOT_TAKE = 1030;

/** The client counts the seconds on its own, and may be a little ahead. */
const LENIENCY = 30;

/** The seven days of the sign-in, and the rewards for the time online. */
export const signIn: Feature = {
  parts: {
    signIn: () => ({ time: 0, day: 0, status: SignInStatus.Open }),
    onlineRewards: () => [],
  },

  login: ({ signIn, profile, onlineRewards }) => ({
    data: {
      signIn,
      onlineReward: { second: Math.floor(profile.onlineTime / 1000), ids: onlineRewards },
    },
  }),

  newDay(role) {
    role.onlineRewards = [];
  },

  commands: {
    [Command.SignInReq]({ role, purse, world: { clock }, now }, body) {
      const { time, day, status } = role.signIn;
      // A time of 0 means nothing was signed yet, so the first day is open at once.
      const isToday = time > 0 && clock.day(time) === clock.day();
      const isNextDay = !isToday && day < SIGN_IN_DAYS;
      if (read.bool(body, 'video')) {
        // The video belongs to the day last signed, and is refused once the next day can be
        // signed. After the last day no other follows, so its video stays open on later days.
        if (isNextDay || status !== SignInStatus.Taken) refuse(CANNOT_TAKE);
        purse.grant(SignInCfg.ins.getData(day)!.adReward);
        role.signIn = { time, day, status: SignInStatus.TakenTwice };
      } else {
        if (!isNextDay) refuse(CANNOT_TAKE);
        purse.grant(SignInCfg.ins.getData(day + 1)!.reward);
        role.signIn = { time: now, day: day + 1, status: SignInStatus.Taken };
      }
      return { signIn: role.signIn };
    },

    [Command.OnlineRewardReq]({ role, purse }, body) {
      const row = OnlineCfg.ins.getData(read.int(body, 'id')) ?? refuseValue('id');
      if (role.onlineRewards.includes(row.id)) refuse('今日已领取');
      // A param of 10 asks for 600 seconds, and 570 are enough.
      if (role.profile.onlineTime / 1000 + LENIENCY < 60 * row.param) refuse('在线时间不足');
      role.onlineRewards.push(row.id);
      purse.grant(row.reward);
      return { id: row.id };
    },
  },
};
