import { Command } from '#core/Net/Command';
import { GameClient } from '#core/Net/GameClient';
import { frameQueue } from '#engine/Base/FrameQueue';

/**
 * Receives everything that has been sent so far, without letting game time pass. So tests run the same way even on a
 * busy machine.
 */
export async function hear(): Promise<void> {
  const answered = new Set<number>();
  const onAnswer = (_body: unknown, stamp: number) => answered.add(stamp);
  GameClient.ins.onNetCmd(Command.HeartbeatResp, onAnswer, answered);
  // The game's own heartbeats are answered as well, and may have been sent earlier.
  const stamp = GameClient.ins.send(Command.HeartbeatReq);
  while (!answered.has(stamp) && GameClient.ins.connected) {
    await breathe();
    frameQueue.deliver();
  }
  GameClient.ins.offNetCmd(Command.HeartbeatResp, onAnswer, answered);
}

/** Lets the process or the page handle incoming messages. */
function breathe(): Promise<void> {
  return new Promise(resolve => {
    if ('setImmediate' in globalThis) setImmediate(resolve);
    else setTimeout(resolve);
  });
}
