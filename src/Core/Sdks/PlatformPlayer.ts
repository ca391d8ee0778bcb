/** The player's role as it is reported to publishers. */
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

/** What platforms and the event log need to know about the player. The game provides it when it starts. */
export interface PlatformPlayer {
  /** 0 before the first login, like `rid`. */
  readonly serverId: number;
  readonly rid: number;
  /** Whether the player gets rewards without their videos. */
  readonly isAdFree: boolean;
  readonly role: RoleBrief;
  /** The shop's data about a product. */
  findProduct(payId: number): { gold: number; desc: string } | null;
}
