import type { RoleBrief } from './FriendEntry';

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
  /** Told to everybody. */
  Public = 0,
  /** Told to those who were chosen. */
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
