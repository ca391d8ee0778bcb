import type { Command } from '#core/Net/Command';

/** The relation of another role to the player. */
export enum FriendType {
  /** The player has asked for friendship. */
  MyApply = 0,
  /** The other role has asked for friendship. */
  OtherApply = 1,
  Friend = 2,
  Black = 3,
}

/** What other players see of a role in lists. */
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

declare module '#core/Net/Protocol' {
  interface Requests {
    [Command.FriendListReq]: Nothing;
    /** Searches for a name with 1, asks for suggestions with 0. */
    [Command.FriendFindListReq]: { t: number; name: string };
    [Command.FriendApplyReq]: RoleBrief;
    /** Accepts with 1, rejects with 0. */
    [Command.FriendApplyAnswerReq]: { rid: number; asw: number };
    [Command.FriendBlockReq]: { rid: number };
    [Command.FriendUnBlockReq]: { rid: number };
    [Command.FriendDelReq]: { rid: number };
    /** To a friend, or to all with 0; likewise the next. */
    [Command.FriendSendGiftReq]: { rid: number };
    [Command.FriendGiveGiftReq]: { rid: number };
  }

  interface Replies {
    /** `rgc` are the gifts collected today. */
    [Command.FriendListResp]: { rgc: number; l: FriendEntry[] };
    [Command.FriendChangeResp]: { l: FriendEntry[] };
    [Command.FriendFindListResp]: { l: FriendEntry[] };
    [Command.FriendApplyResp]: Nothing;
    /** The reply may omit the friend that the request named. */
    [Command.FriendDelResp]: { rid?: number };
    [Command.FriendGiftChangeResp]: { l: (FriendGifts & { rid: number })[] };
    [Command.FriendGiveGiftResp]: { rgc: number };
  }
}
