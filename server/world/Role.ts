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
  /** What the player reads. Older roles learn it at their next login. */
  language?: LanguageEnum;
  /** The day on which the role was last brought up to date. */
  day: number;
}
