import type { LanguageEnum } from '#core/LanguageEnum';

/**
 * Everything the server knows about one player on one server. Each feature declares its part in its own file, with the
 * values for a new role.
 */
export interface Role {
  rid: number;
  account: string;
  /** The server it is played on. */
  serverId: number;
  channel: string;
  createdAt: number;
  /** The player's language. Older roles get it at the next login. */
  language?: LanguageEnum;
  /** The day on which the role was last brought up to date. */
  day: number;
}
