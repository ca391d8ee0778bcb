import type { Command } from '#core/Net/Command';
import type { PayOrder } from '#core/Sdks/PayOrder';
import type { Bought } from './Store';

export interface PayCardState {
  id: number;
  /** Above 0 once it was bought. */
  st: number;
  /** The day it is in, and the last one whose gift was taken. */
  cday: number;
  rday: number;
}

export interface FirstPayState {
  /** 0 not paid, 1 paid, 2 all days taken. */
  st: number;
  /** The days whose gifts were taken, and today's number. */
  days: number[];
  cday: number;
}

export interface BattlePassState {
  /** The season, which the weekly sign-in follows too. */
  group: number;
  lv: number;
  exp: number;
  /** Experience gained today. */
  texp: number;
  /** 1 once the advanced or the luxury track was bought. */
  pay1: number;
  pay2: number;
  /** Levels taken on the free, the advanced and the luxury track. */
  l1: number[];
  l2: number[];
  l3: number[];
}

export interface WeekSignState {
  day: number;
  pay: number;
  /** Days taken on the free and on the paid track. */
  l1: number[];
  l2: number[];
}

export interface FundState {
  pay: number;
  /** Chapters taken on the free and on the paid track. */
  l1: number[];
  l2: number[];
}

export interface PayState {
  /** When the limited pack ends; 0 for none. */
  limitPack: number;
  first: FirstPayState;
  /** Everything that was ever paid. */
  total: number;
  token: BattlePassState;
  week: WeekSignState;
  fund: FundState;
  salePack?: Bought[];
  /** Products whose bonus for the first purchase was given. */
  first_gold_ids: number[];
  card: PayCardState[];
}

declare module '#core/Net/Protocol' {
  interface Requests {
    [Command.PayInfoReq]: Nothing;
    /** `ext` is the player's choice, if the product offers one. */
    [Command.PayReq]: { pay_id: number; ext: string };
    [Command.PayCardRewardReq]: { id: number };
    [Command.PayFirstRewardReq]: { day: number };
    [Command.PayFundRewardReq]: Nothing;
    [Command.PayTokenRewardReq]: Nothing;
    /** The number of additional levels. */
    [Command.PayTokenBuyLevelReq]: { lv: number };
    [Command.PayWeekRewardReq]: { day: number };
  }

  interface Replies {
    [Command.PayInfoResp]: { pay: PayState };
    [Command.PayResp]: PayOrder;
    [Command.PayCardRewardResp]: { card: PayCardState };
    [Command.PayFirstRewardResp]: Pick<PayState, 'first'>;
    [Command.PayFundRewardResp]: Pick<PayState, 'fund'>;
    [Command.PayTokenInfoResp]: Pick<PayState, 'token'>;
    [Command.PayWeekInfoResp]: Pick<PayState, 'week'>;
  }
}
