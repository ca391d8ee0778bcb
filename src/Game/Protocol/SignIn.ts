import type { Command } from '#core/Net/Command';

export interface SignInState {
  /** When the last day was taken, 0 for never. */
  time: number;
  day: number;
  /** 1 taken, 2 taken once more for a video. */
  status: number;
}

export interface OnlineRewardState {
  /** Seconds online today. */
  second: number;
  ids: number[];
}

declare module '#core/Net/Protocol' {
  interface Requests {
    /** The day once more with 1, for a video. */
    [Command.SignInReq]: { video: number };
    [Command.OnlineRewardReq]: { id: number };
  }

  interface Replies {
    [Command.SignInResp]: { signIn: SignInState };
    [Command.OnlineRewardResp]: { id: number };
  }
}
