import type { Command } from '#core/Net/Command';

/** The individual properties of a piece of equipment. */
export interface NetItemExt {
  lv?: number;
  /** Locked entries. */
  lockId?: number[];
  /** The entries of the two groups. */
  rfId1?: number[];
  rfId2?: number[];
  /** The results of a refining that has not been accepted yet. */
  nrfId1?: number[];
  nrfId2?: number[];
  /** Times refined. */
  rfc?: number;
}

export enum BagType {
  Bag = 1,
  /** In an equipment slot. */
  Worn = 3,
}

/** A stack of items, or a piece of equipment, as it travels. */
export interface NetItem {
  /** The instance; a currency's is its item id. */
  id: number;
  /** The item. */
  sid: number;
  /** The count; 0 or less says that the instance is gone. */
  c: number;
  t: BagType;
  p?: number;
  ext?: NetItemExt;
}

/** An item and its amount. */
export interface ItemGain {
  sid: number;
  c: number;
}

/** What is owned of each currency. */
export interface Currencies extends CurrencyState {
  /** Gold coins. */
  money: number;
  /** Diamonds. */
  gold: number;
}

export interface CurrencyState {
  jade: number;
  /** Guild currency. */
  gcb: number;
  /** Exchange currency. */
  rp: number;
}

declare module '#core/Net/Protocol' {
  interface Requests {
    /** Puts a piece of equipment on, and takes off the one that is worn in its place. */
    [Command.MoveItemReq]: { id1: number; t1: BagType; p1: number; id2: number; t2: BagType; p2: number };
    /** Breaks equipment up. */
    [Command.RecoveryItemReq]: { ids: readonly number[] };
    /** A command for testing: see `TEST_CHANNELS`. */
    [Command.GMReq]: { cmd: string };
  }

  interface Replies {
    /** Those that have changed. */
    [Command.MoneyChangeResp]: Partial<Currencies>;
    [Command.ItemChangeResp]: { ml: NetItem[] };
    /** Rewards to show. Their new counts come in separate messages. */
    [Command.GiveAwardResp]: { list: ItemGain[] };
  }
}
