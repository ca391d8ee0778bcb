import type { Command } from '#core/Net/Command';

export interface PatrolState {
  /** Quick patrols used today. */
  qc: number;
  /** When the rewards were collected last. */
  rt: number;
  chapter: number;
}

declare module '#core/Net/Protocol' {
  interface Requests {
    /** Collects what has gathered with 0, goes on a quick patrol with 1. */
    [Command.PatrolAwardReq]: { t: number };
  }

  interface Replies {
    [Command.PatrolAwardResp]: { t: number; patrol: PatrolState };
  }
}
