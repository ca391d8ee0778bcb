import type { Command } from '#core/Net/Command';

/** How often something was bought. */
export interface Bought {
  id: number;
  c: number;
}

/** A good of the store. */
export interface ShopEntry extends Bought {
  /** When a sold-out item is available again. */
  time: number;
}

export interface ShopState {
  /** Refreshes used today. */
  rc: number;
  /** The goods of the day, the boxes, and the fixed goods. */
  t1: ShopEntry[];
  t2: ShopEntry[];
  t3: ShopEntry[];
}

export interface ChapterGiftEntry {
  chapter: number;
  c: number;
}

export interface LotteryInfo {
  lt: number;
  lv: number;
  exp: number;
  /** Today's draws by way of paying. */
  tdc: Record<string, number>;
}

declare module '#core/Net/Protocol' {
  interface Requests {
    /** Paid with nothing (0), gold (1), diamonds (2) or a video (3). */
    [Command.ShopBuyReq]: { id: number; t: number };
    [Command.ShopDailyRefreshReq]: { t: number };
    [Command.ChapterGiftBuyReq]: { chapter: number };
    /** Draws from a recruit, for tickets (1) or for a video (2). */
    [Command.LotteryReq]: { lt: number; t: number; times: number };
    [Command.FuncShopBuyReq]: { id: number; num: number };
  }

  interface Replies {
    [Command.ShopInfoResp]: { shop: ShopState };
    [Command.ChapterGiftBuyResp]: { chapterGift: ChapterGiftEntry[] };
    [Command.LotteryInfoResp]: { lottery: LotteryInfo[] };
    [Command.FuncShonInfoResp]: { funcShop: Bought[] };
    [Command.FuncShopBuyResp]: Bought;
  }
}
