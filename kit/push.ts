import { formatCmdName } from '#core/Net/Event/NetPacketData';
import { GameClient } from '#core/Net/GameClient';
import type { Replies } from '#core/Net/Protocol';

/** Gives the client a packet that the server has not sent. */
export function push<C extends keyof Replies>(command: C, body: Replies[C]): void {
  GameClient.ins.emit(formatCmdName(command), body, 0);
}
