import type { Command } from '#core/Net/Command';

export interface ActivityEntry {
  id: number;
  /** When it ends. */
  et: number;
}

export interface CarnivalProgress {
  /** 0 before the first. */
  round: number;
  /** Points in this round. */
  am: number;
  /** Goals whose reward was taken. */
  rwIds: number[];
  /** 1 once the reward for the whole round was taken. */
  roundRw: number;
}

declare module '#core/Net/Protocol' {
  interface Requests {
    [Command.CarnivalRewardReq]: Nothing;
    [Command.CarnivalRoundRewardReq]: Nothing;
  }

  interface Replies {
    /** All events that are open, and the ids of those that are not. */
    [Command.ActivityInfoChangeResp]: { sl: ActivityEntry[]; el: number[] };
    [Command.CarnivalInfoChangeResp]: { carnival: CarnivalProgress };
  }
}
