import type { Command } from '#core/Net/Command';

/** Letters of a player's name. */
export const NAME_LENGTH = { least: 2, most: 12 };

/** The ways to get stamina. */
export enum PowerWay {
  Diamonds = 0,
  Video = 1,
}

export interface PowerState {
  /** Stamina. */
  v: number;
  /** Purchases with diamonds, and by video, today. */
  bc: number;
  vc: number;
  /** When the next point comes back. */
  it: number;
}

/** What is shown on the card of another player. */
export interface RoleProfile {
  rid: number;
  si: number;
  name: string;
  head: number;
  lv: number;
  chapter: number;
  fashion: number;
  /** By slot, with the id 0 where there is none; likewise the equipment. */
  card: Grown[];
  pet: Grown[];
  artifact: Grown[];
  formation: (Grown & { slv: number })[];
  fabao: (Grown & { slv: number })[];
}

interface Grown {
  id: number;
  lv: number;
}

declare module '#core/Net/Protocol' {
  interface Requests {
    [Command.HeadIconReq]: { head: number };
    [Command.RenameReq]: { name: string };
    [Command.RoleInfoReq]: { rid: number; si: number };
    [Command.GiftCodeReq]: { code: string };
    [Command.PowerBuyReq]: { t: PowerWay };
  }

  interface Replies {
    [Command.HeadIconResp]: { head: number };
    [Command.RenameResp]: { name: string };
    [Command.RoleInfoResp]: RoleProfile;
    [Command.PowerChangeResp]: { power: PowerState };
  }
}
