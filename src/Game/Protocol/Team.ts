import type { Command } from '#core/Net/Command';
import type { RoleBrief } from './Friend';

/** The team for a co-op chapter. */
export interface TeamData {
  id: number;
  /** The chapter. */
  sid: number;
  /** The leader's role id. */
  leader: number;
  /** Two at most, the leader among them. */
  members: RoleBrief[];
}

export enum RecruitType {
  /** Sent to everybody. */
  Public = 0,
  /** Sent to the chosen players. */
  Invitation = 1,
}

/** A team looks for a second player. */
export interface TeamRecruit {
  t: RecruitType;
  id: number;
  sid: number;
  /** With the cards that it deploys. */
  leader: RoleBrief & { card: { id: number; lv: number }[] };
}

/** The tokens taken today, and when the next can be. */
export interface TeamTokenState {
  c: number;
  nt: number;
}

declare module '#core/Net/Protocol' {
  interface Requests {
    [Command.TeamCreateReq]: { sid: number };
    /** To all, or to those with the given role ids. */
    [Command.TeamRecruitReq]: { id: number; t: RecruitType; rids: readonly number[] };
    [Command.TeamJoinReq]: { id: number; sid: number };
    [Command.TeamKickOutReq]: { kid: number };
    [Command.TeamLeaveReq]: Nothing;
    /** The battle opens with `EnterSceneNotifyResp`. */
    [Command.TeamFbStartReq]: Nothing;
    [Command.TeamRandRoleListReq]: Nothing;
    [Command.TeamTokenDailyGiveReq]: Nothing;
  }

  interface Replies {
    [Command.TeamChangeResp]: TeamData;
    [Command.TeamRecruitResp]: TeamRecruit;
    [Command.TeamKickedResp]: Nothing;
    [Command.TeamDisbandResp]: { why?: string };
    /** Players who could be invited. */
    [Command.TeamRandRoleListResp]: { l: (RoleBrief & { on: number; off: number })[] };
    [Command.TeamTokenDailyGiveResp]: { teamToken: TeamTokenState };
  }
}
