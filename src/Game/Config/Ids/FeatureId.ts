/** The features that open in the course of the game: rows of the table `actionOpen`. */
export enum FeatureId {
  // The tabs of the main screen
  King = 1,
  Cards = 2,
  Pets = 3,
  StoreTab = 20,

  // The king's things
  Weapons = 4,
  StarCharts = 5,
  Equipment = 41,

  // Places of battle
  Coop = 6,
  Arena = 7,
  Dungeons = 8,
  Patrol = 17,
  Guild = 42,

  // Around the home screen
  Mail = 11,
  Tasks = 12,
  SignIn = 15,
  OnlineRewards = 16,
  Chat = 18,
  Friends = 38,
  SevenDayGoals = 43,

  // Store
  Store = 24,
  SalePacks = 45,
  HeroExchange = 46,

  // Offers
  FirstRecharge = 19,
  Discounts = 27,
  AdFreeCard = 28,
  MonthCard = 29,
  BattlePass = 30,
  WeekSignIn = 31,
  Fund = 32,
  Welfare = 33,
  GiftPacks = 34,
  DailyOffers = 35,
  DailyRecharge = 36,
  TotalRecharge = 37,
  Carnival = 44,
}
