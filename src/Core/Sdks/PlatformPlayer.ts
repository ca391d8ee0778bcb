/** The player's role as publishers want to know it. */
export interface RoleBrief {
  serverId: number;
  serverName: string | undefined;
  rid: number;
  name: string;
  /** In milliseconds. */
  createTime: number;
  level: number;
  diamonds: number;
  guildId: number;
}

/** What platforms and the event log ask of the game, which hands it in at start. */
export interface PlatformPlayer {
  /** 0 before the first login, as the next. */
  readonly serverId: number;
  readonly rid: number;
  /** The right to rewards without their videos. */
  readonly isAdFree: boolean;
  readonly role: RoleBrief;
  /** What the shop says of a product. */
  findProduct(payId: number): { gold: number; desc: string } | null;
}
