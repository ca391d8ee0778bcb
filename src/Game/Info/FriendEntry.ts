/** What another role is to the player. */
export enum FriendType {
  /** The player has asked for friendship. */
  MyApply = 0,
  /** It has asked the player. */
  OtherApply = 1,
  Friend = 2,
  Black = 3,
}

/** What others see of a role in lists. */
export interface RoleBrief {
  rid: number;
  /** The role's server. */
  si: number;
  head: number;
  name: string;
  /** The main chapter that it has reached, shown as its level. */
  chapter: number;
}

/** The gifts between the player and a friend. */
export interface FriendGifts {
  /** Grows with every gift. */
  favor: number;
  /** Gifts of the friend that wait, and all that were received. */
  gc: number;
  rgc: number;
  /** Gifts sent to the friend today. */
  sgc: number;
}

export interface FriendEntry extends RoleBrief, FriendGifts {
  /** When it went offline; 0 while online. */
  off: number;
  /** Whether it is online, in search results. */
  on?: number;
  t: FriendType;
}
