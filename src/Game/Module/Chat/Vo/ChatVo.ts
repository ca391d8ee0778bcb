import type { ChatChannel } from '#core/Net/Command';
import type { ChatRole } from '../../../Protocol/Chat';

/** Where the chat window begins: a channel, and for a private talk with whom. */
export class ChatVo {
  constructor(
    readonly channel: ChatChannel,
    readonly role: ChatRole | null = null,
  ) {}
}
