/** Costs and rewards: pairs of item id and count. */
export type ItemAmount = readonly (readonly number[])[];

/** An item to show: its id alone, or a pair of id and count. */
export type ItemEntry = number | readonly number[];
