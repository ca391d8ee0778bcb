import type { Command } from '#core/Net/Command';
import type { Bought } from './Store';

export interface GreatGiftState {
  /** Packs of the day and of the week, and the ends of both. */
  dl: Bought[];
  wl: Bought[];
  ed: number;
  ew: number;
}

export interface DaySpecialState {
  dl: Bought[];
  ed: number;
}

export interface PayDayGiftState {
  /** The days reached in the two series. */
  day1: number;
  day2: number;
  /** Paid today. */
  am: number;
  ids: number[];
  expire: number;
}

export interface PayGiftState {
  /** Paid during the event. */
  am: number;
  ids: number[];
}

declare module '#core/Net/Protocol' {
  interface Requests {
    [Command.GreatGiftInfoReq]: Nothing;
    [Command.GreatGiftBuyReq]: { id: number };
    [Command.DaySpInfoReq]: Nothing;
    [Command.DaySpBuyReq]: { id: number };
    [Command.PayDayGiftInfoReq]: Nothing;
    [Command.PayDayGiftAwardReq]: { id: number };
    [Command.PayGiftInfoReq]: Nothing;
    [Command.PayGiftAwardReq]: { id: number };
  }

  interface Replies {
    [Command.GreatGiftInfoResp]: { greatGift: GreatGiftState };
    [Command.DaySpInfoResp]: { daySp: DaySpecialState };
    [Command.PayDayGiftInfoResp]: { payDayGift: PayDayGiftState };
    [Command.PayGiftInfoResp]: { payGift: PayGiftState };
  }
}
