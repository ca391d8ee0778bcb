/** The kinds of events, as the activity table numbers them. */
export enum ActivityType {
  BattlePass = 1,
  WeekSignin = 2,
  Carnival = 3,
}
