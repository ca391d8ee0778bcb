/** The cards that bring gifts and privileges for some days. */
export enum PayCardId {
  AdFree = 1,
  Month = 2,
}
