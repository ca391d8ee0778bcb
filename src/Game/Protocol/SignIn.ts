import type { Command } from '#core/Net/Command';

/** The number of days. The sign-in does not start again after the last. */
export const SIGN_IN_DAYS = 7;

export enum SignInStatus {
  Open = 0,
  Taken = 1,
  /** A second time, for a video. */
  TakenTwice = 2,
}

export interface SignInState {
  /** When the last day was taken, 0 for never. */
  time: number;
  day: number;
  status: SignInStatus;
}

export interface OnlineRewardState {
  /** Seconds online today. */
  second: number;
  ids: number[];
}

declare module '#core/Net/Protocol' {
  interface Requests {
    /** 1 takes the day's reward a second time, for a video. */
    [Command.SignInReq]: { video: number };
    [Command.OnlineRewardReq]: { id: number };
  }

  interface Replies {
    [Command.SignInResp]: { signIn: SignInState };
    [Command.OnlineRewardResp]: { id: number };
  }
}
