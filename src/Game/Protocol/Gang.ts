import type { Command } from '#core/Net/Command';

/** The maximum width of a guild's name. Latin letters count as half a character. */
export const GUILD_NAME_WIDTH = 6;
export const GUILD_NOTICE_WIDTH = 40;

/** Milliseconds without a guild after leaving one. */
export const GUILD_PAUSE = 3_600_000;

/** Milliseconds of absence after which a chairman can be impeached. */
export const CHAIRMAN_ABSENCE = 2 * 86_400_000;

/** Places of the ranking of guilds. */
export const GUILD_RANKS = 100;

/** What a member's contribution costs. */
export enum ContributionWay {
  Video = 0,
  Diamonds = 1,
}

export enum GangJob {
  Member = 0,
  Elite = 1,
  ViceChairman = 2,
  Chairman = 3,
}

export interface GangInfo {
  gid: number;
  name: string;
  lv: number;
  /** Within the level. */
  exp: number;
  icon: number;
  /** How many members there are. */
  mc: number;
  notice: string;
  /** 1 if everybody who applies is accepted at once. */
  approve: number;
  /** Above 0 once the chairman was impeached. */
  impTime: number;
  /** When the chairman went offline; 0 while online. */
  ldOff: number;
  ldName: string;
  /** What the members have contributed this week. */
  wcb: number;
  /** The guild's place in the ranking. */
  myRank?: number;
}

export interface GangMember {
  rid: number;
  si: number;
  name: string;
  head: number;
  job: GangJob;
  /** 1 while online. */
  on: number;
  wcb: number;
  /** The king's skin. */
  fashion: number;
}

export interface GangApplicant {
  rid: number;
  si: number;
  name: string;
  head: number;
  on: number;
}

export interface GangLogEntry {
  /** The row of the table "gangLog", and the values of its placeholders. */
  log: number;
  p: Record<string, string | number>;
  ts: number;
}

export interface GangRankEntry {
  rank: number;
  gid: number;
  name: string;
  lv: number;
  wcb: number;
  icon: number;
}

export interface GangRank {
  ranks: GangRankEntry[];
  /** The own guild's place. */
  my: number;
}

/** Today's item, for which the members bargain. */
export interface GangBargain {
  id: number;
  /** The discount so far, in diamonds. */
  gold: number;
  /** The discounts of the members. */
  records: { rn: string; n: number }[];
}

export interface GangBoss {
  /** The number of cheers, and the percentage of damage that they add. */
  layer: number;
  incDmg: number;
  /** Boxes that wait for the player. */
  box: number;
}

export interface GangBossBox {
  box: number;
  /** The damage by each member, and the boxes that everybody got for it. */
  records: { rn: string; harm: number; box: number }[];
}

/** A member's damage to the boss today. */
export interface GangBossRankEntry {
  rank: number;
  rid: number;
  name: string;
  head: number;
  v: number;
}

/** The player's own part in a guild. */
export interface RoleGangState {
  gid: number;
  /** When the player left the last one. */
  qt: number;
  /** Contributions made today, by video and paid ones. */
  adCb: number;
  goldCb: number;
  /** Above 0 when the boss can be swept. */
  sweep: number;
  bargain: number;
  buy: number;
  cheer: number;
}

declare module '#core/Net/Protocol' {
  interface Requests {
    /** Searches for guilds by name or id; an empty text finds the best. */
    [Command.GangListReq]: { search: string; num: number };
    [Command.GangInfoReq]: Nothing;
    [Command.GangMemberReq]: Nothing;
    [Command.GangLogReq]: Nothing;
    [Command.GangRankReq]: Nothing;
    [Command.GangCreateReq]: { name: string; icon: number; approve: number; notice: string };
    [Command.GangApplyReq]: { gids: readonly number[] };
    [Command.GangApplyListReq]: Nothing;
    /** Accepts applicants with 1, rejects them with 0. */
    [Command.GangApproveReq]: { rids: readonly number[]; reply: number };
    [Command.GangAutoApproveReq]: { approve: number };
    [Command.GangLeaveReq]: Nothing;
    [Command.GangKickReq]: { rid: number };
    [Command.GangRenameReq]: { name: string };
    [Command.GangNoticeReq]: { notice: string };
    [Command.GangIconReq]: { icon: number };
    [Command.GangAppointReq]: { rid: number; job: GangJob };
    [Command.GangImpeachReq]: Nothing;
    [Command.GangContributeReq]: { t: ContributionWay };
    [Command.GangBargainInfoReq]: Nothing;
    [Command.GangBargainReq]: Nothing;
    [Command.GangBargainBuyReq]: Nothing;
    [Command.GangBossInfoReq]: Nothing;
    [Command.GangBossCheerReq]: Nothing;
    [Command.GangBossBoxRecordReq]: Nothing;
    [Command.GangBossBoxReq]: Nothing;
    [Command.GangBossRankReq]: Nothing;
    [Command.GangBossSweepReq]: Nothing;
  }

  interface Replies {
    [Command.RoleGangChangeResp]: { gang: RoleGangState };
    [Command.GangListResp]: { list: GangInfo[] };
    [Command.GangInfoResp]: { gang: GangInfo };
    [Command.GangMemberResp]: { members: GangMember[] };
    [Command.GangLogResp]: { list: GangLogEntry[] };
    [Command.GangRankResp]: GangRank;
    [Command.GangCreateResp]: Nothing;
    [Command.GangDisbandResp]: { gid: number };
    /** The guilds to which the player has applied. */
    [Command.GangApplyResp]: { gids: number[] };
    [Command.GangApplyListResp]: { list: GangApplicant[] };
    [Command.GangApplyNoticeResp]: Nothing;
    [Command.GangApproveResp]: Nothing;
    [Command.GangAutoApproveResp]: { approve: number };
    [Command.GangJoinResp]: { member: GangMember };
    [Command.GangQuitResp]: { member: GangMember };
    [Command.GangRenameResp]: { gid: number; name: string };
    [Command.GangNoticeResp]: Nothing;
    [Command.GangIconResp]: { icon: number };
    [Command.GangAppointResp]: { list: Pick<GangMember, 'rid' | 'job' | 'on'>[] };
    [Command.GangImpeachResp]: { impTime: number };
    [Command.GangLevelExpResp]: Pick<GangInfo, 'exp' | 'lv' | 'wcb'>;
    [Command.GangContributeResp]: { gang: RoleGangState };
    [Command.GangBargainInfoResp]: GangBargain;
    [Command.GangBossInfoResp]: GangBoss;
    [Command.GangBossBoxRecordResp]: GangBossBox;
    [Command.GangBossBoxResp]: Nothing;
    [Command.GangBossRankResp]: { ranks: GangBossRankEntry[] };
  }
}
