/** Costs and rewards: pairs of item id and count. */
export type ItemAmount = readonly (readonly number[])[];
