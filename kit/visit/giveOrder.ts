import { Command } from '#core/Net/Command';
import { SocketEvent } from '#core/Net/Event/SocketEvent';
import { GameClient } from '#core/Net/GameClient';

/**
 * Sends a test command, and waits with `settle` for its results. Fails if the server refuses it, for example because of
 * a typing error.
 */
export async function giveOrder(cmd: string, settle: () => Promise<void>): Promise<void> {
  const refusals: string[] = [];
  const hear = (refused: number, reason?: string | null) => {
    if (refused === Command.GMReq) refusals.push(reason ?? '');
  };
  GameClient.ins.on(SocketEvent.failed, hear, refusals);
  GameClient.ins.send(Command.GMReq, { cmd });
  await settle();
  GameClient.ins.off(SocketEvent.failed, hear, refusals);
  if (refusals.length > 0) throw new Error(`the order "${cmd}" is refused: ${refusals}`);
}
