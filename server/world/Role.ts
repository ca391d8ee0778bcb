import type { LanguageEnum } from '#core/LanguageEnum';

/**
 * Everything the server knows of one player on one server. Each feature declares the part that it keeps, in
 * its own file, and says there what a new role starts with.
 */
export interface Role {
  rid: number;
  account: string;
  /** The server it is played on. */
  serverId: number;
  channel: string;
  createdAt: number;
  /** What the player read at first. Older roles don't know. */
  language?: LanguageEnum;
  /** The day on which the role was last brought up to date. */
  day: number;
}
