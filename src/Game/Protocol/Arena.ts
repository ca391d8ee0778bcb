import type { Command } from '#core/Net/Command';
import type { RoleRecord } from './Battle';

/** Milliseconds for which jade accumulates until it is collected. */
export const JADE_WINDOW = 8 * 3_600_000;

/** Places of the ladder that the arena shows. */
export const LADDER_PLACES = 9;

/** The types of the arena's tasks. */
export enum ArenaTask {
  /** Stamina spent today; it brings tokens. */
  Token = 1,
  /** Matches of the season. */
  Season = 2,
}

export enum TaskState {
  Running = 0,
  Done = 1,
  Taken = 2,
}

/** Somebody on the ladder. Without a role id the place is empty. */
export interface ArenaRoleEntry {
  rank: number;
  rid?: number;
  /** The server. */
  si: number;
  head: number;
  name: string;
  chapter: number;
  grade: number;
  /** Arena points. */
  ap: number;
  cards: number[];
  /** The skin that is worn. */
  fashion?: number;
  pets?: number[];
}

export interface ArenaTaskEntry {
  id: number;
  /** How much is done. */
  c: number;
  st: TaskState;
}

/** What changes with the player's points. */
export interface ArenaStanding {
  ap: number;
  grade: number;
  /** Jade an hour; 0 without a place on the ladder. */
  jnc: number;
  /** Since when it gathers. */
  jnt: number;
}

/** The arena's screens share one state and change it in place. */
export interface ArenaState extends ArenaStanding {
  /** 0 without a place on the ladder. */
  rank: number;
  /** Jade that waits. */
  jade: number;
  /** When the season ends. */
  et: number;
  /** The first places of the ladder. */
  l: ArenaRoleEntry[];
  tasks: ArenaTaskEntry[];
  /** Grades that were reached, and those whose award was taken. */
  gac: number[];
  gaw: number[];
  /** Tokens bought today. */
  btc: number;
}

declare module '#core/Net/Protocol' {
  interface Requests {
    [Command.ArenaInfoReq]: Nothing;
    [Command.ArenaRankReq]: Nothing;
    [Command.ArenaMatchReq]: Nothing;
    /** The place in the list of rivals. */
    [Command.ArenaSelectRivalReq]: { idx: number };
    [Command.ArenaTaskAwardReq]: { id: number };
    [Command.ArenaBuyTokenReq]: Nothing;
    [Command.ArenaJadeReq]: Nothing;
    [Command.ArenaGradeAwardReq]: { grade: number };
  }

  interface Replies {
    [Command.ArenaInfoResp]: ArenaState;
    [Command.ArenaApChangeResp]: ArenaStanding;
    [Command.ArenaRankResp]: { l: ArenaRoleEntry[] };
    /** The rivals to choose from. */
    [Command.ArenaMatchResp]: { l: ArenaRoleEntry[] };
    [Command.ArenaSelectRivalResp]: { role: RoleRecord };
    [Command.ArenaTaskAwardResp]: { id: number };
    [Command.ArenaBuyTokenResp]: Pick<ArenaState, 'btc'>;
    [Command.ArenaJadeResp]: Pick<ArenaState, 'jade'>;
    [Command.ArenaGradeAwardResp]: Pick<ArenaState, 'gaw'>;
  }
}
