/** Products that have a screen of their own: `PayData.payId`. */
export enum ProductId {
  AdFreeCard = 2001,
  MonthCard = 2002,
  FirstRecharge = 3001,
  AdvancedPass = 4001,
  LuxuryPass = 4002,
  WeekSignIn = 5001,
  Fund = 6001,
}
