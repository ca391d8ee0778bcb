/** The `costType` of a gift pack. */
export enum GiftCost {
  Free = 0,
  Items = 1,
  Video = 2,
}
