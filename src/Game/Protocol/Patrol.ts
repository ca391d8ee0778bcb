import type { Command } from '#core/Net/Command';

export enum PatrolWay {
  /** Collects the income. */
  Collect = 0,
  /** Grants the income of an hour at once. */
  Quick = 1,
}

export interface PatrolState {
  /** Quick patrols used today. */
  qc: number;
  /** When the rewards were collected last. */
  rt: number;
  chapter: number;
}

declare module '#core/Net/Protocol' {
  interface Requests {
    [Command.PatrolAwardReq]: { t: PatrolWay };
  }

  interface Replies {
    [Command.PatrolAwardResp]: { t: PatrolWay; patrol: PatrolState };
  }
}
