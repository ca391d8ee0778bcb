/** The `type` of a gift pack: when it can be had again. */
export enum GiftPeriod {
  Day = 1,
  Week = 2,
}
