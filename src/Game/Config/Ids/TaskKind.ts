/** What a task asks for, as the column `taskType` numbers it. */
export enum TaskKind {
  Patrol = 1,
  Login = 2,
  KingLevel = 3,
  Recruit = 4,
  GoldenRecruit = 5,
  WinChapter = 6,
  QuickPatrol = 7,
  BuyGoods = 8,
  Kill = 9,
  /** Of the type of chapter that the task names. */
  Battle = 10,
  RaiseCard = 11,
  RaiseWeapon = 12,
  RaiseChart = 13,
  RaisePet = 14,
  Intensify = 15,
  Refine = 16,
  Contribute = 17,
  Bargain = 18,
  BuyGuildGoods = 20,
  BuyPower = 22,
  BreakUp = 24,
  Video = 25,
  SpendPower = 26,
  CardsOwned = 27,
  SlotLevel = 28,
  /** To have cleared the chapter that the task names. */
  PassChapter = 29,
  /** Pieces that are worn, of at least the quality that the task names. */
  WornQuality = 30,
  ArenaGrade = 31,
}
