import type { Command } from '#core/Net/Command';

export interface CardState {
  id: number;
  lv: number;
  /** The battle slot, 0 for none. */
  slot: number;
}

declare module '#core/Net/Protocol' {
  interface Requests {
    [Command.CardLevelUpgradeReq]: { id: number };
    /** Deploys a card, withdraws one, or swaps two; 0 for none. */
    [Command.CardBattleReq]: { upId: number; downId: number };
  }

  interface Replies {
    [Command.CardLevelUpgradeResp]: { id: number; lv: number };
    /** The card in each slot, 0 for none. */
    [Command.CardBattleResp]: { slots: { id: number }[] };
  }
}
