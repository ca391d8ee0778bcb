/** Costs and rewards: pairs of item id and count. */
export type ItemAmount = readonly (readonly number[])[];

/** What makes a piece of equipment its own. */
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
