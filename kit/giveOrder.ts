import { Command } from '#core/Net/Command';
import { SocketEvent } from '#core/Net/Event/SocketEvent';
import { GameClient } from '#core/Net/GameClient';

/**
 * Types an order for trying things out, and waits with `settle` for all that comes of it. One that the server
 * refuses, as it is misspelt, is an error.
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
