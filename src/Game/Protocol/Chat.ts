import type { ChatChannel, Command } from '#core/Net/Command';
import type { RoleBrief } from './Friend';
import type { TeamRecruit } from './Team';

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
  /** As it was typed. It has to be escaped before it is shown as rich text. */
  msg: string;
  /** The team that a recruit notice is about. */
  data?: TeamRecruit;
}

declare module '#core/Net/Protocol' {
  interface Requests {
    /** `rrid` is the receiver of a private message, 0 for the others. */
    [Command.ChatSendReq]: { ch: ChatChannel; rrid: number; msg: string };
  }

  interface Replies {
    /** Sent to everybody, including the speaker. */
    [Command.ChatSendResp]: ChatMessage;
  }
}
