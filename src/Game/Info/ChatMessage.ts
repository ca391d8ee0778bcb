import type { ChatChannel } from '#core/Net/Command';
import type { RoleBrief } from './FriendEntry';
import type { TeamRecruit } from './TeamData';

/** Who a message is from or for. */
export type ChatRole = Pick<RoleBrief, 'rid' | 'name' | 'head'> & Partial<Pick<RoleBrief, 'si'>>;

/** A message, as the server sends it and as the device keeps it. */
export interface ChatMessage {
  time: number;
  ch: ChatChannel;
  /** Messages of the system come without one. */
  send?: ChatRole;
  /** The receiver of a private message; `on` is 0 when it is offline. */
  rec?: (ChatRole & { on: number }) | null;
  /** As it was typed; whoever shows it as rich text escapes it. */
  msg: string;
  /** The team that a recruit notice is about. */
  data?: TeamRecruit;
}
