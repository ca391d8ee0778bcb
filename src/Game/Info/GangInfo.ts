// A guild as the server tells it.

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
  /** 1 when whoever applies is let in at once. */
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
  /** The line of the table gangLog, and what its placeholders stand for. */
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

/** Today's good that the members bargain for. */
export interface GangBargain {
  id: number;
  /** Diamonds that were cut off its price. */
  gold: number;
  /** Who has cut off how much. */
  records: { rn: string; n: number }[];
}

export interface GangBoss {
  /** Cheers, and the per cent of harm that they add. */
  layer: number;
  incDmg: number;
  /** Boxes that wait for the player. */
  box: number;
}

export interface GangBossBox {
  box: number;
  /** The harm that members did, and the boxes that it brought everybody. */
  records: { rn: string; harm: number; box: number }[];
}
