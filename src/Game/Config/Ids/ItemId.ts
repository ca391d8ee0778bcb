/**
 * The items that are mentioned in code: currencies, tickets and materials. Shards and equipment only occur in tables.
 */
export enum ItemId {
  Gold = 1,
  Diamond = 2,
  /** The currency of the arena's shop. */
  Jade = 7,
  /** The guild's experience; never in a bag. */
  GuildStone = 8,
  GuildCoin = 9,
  /** The currency of the heroes' exchange. */
  ExchangeCoin = 12,

  ArenaTicket = 31,
  CoopToken = 32,
  SweepTicket = 33,
  /** Calls the guild's boss. */
  Horn = 34,
  BossBox = 35,
  RecruitTicket = 36,
  GoldenTicket = 37,

  KingScroll = 201,
  Whetstone = 202,
  Ingot = 203,
  Stardust = 204,
  StarCore = 205,
  Silk = 206,
  PetCookie = 207,
  PetContract = 208,
  ForgeStone = 209,
  RefineStone = 210,
}
