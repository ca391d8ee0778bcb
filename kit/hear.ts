import { Command } from '#core/Net/Command';
import { GameClient } from '#core/Net/GameClient';
import { frameQueue } from '#engine/Base/FrameQueue';

/** Hears what was told until now, without letting time go on: equal stories go equally on a busy machine, too. */
export async function hear(): Promise<void> {
  const answered = new Set<number>();
  const onAnswer = (_body: unknown, stamp: number) => answered.add(stamp);
  GameClient.ins.onNetCmd(Command.HeartbeatResp, onAnswer, answered);
  // The game's own heartbeats are answered, too, and may have been sent before.
  const stamp = GameClient.ins.send(Command.HeartbeatReq);
  while (!answered.has(stamp) && GameClient.ins.connected) {
    await breathe();
    frameQueue.deliver();
  }
  GameClient.ins.offNetCmd(Command.HeartbeatResp, onAnswer, answered);
}

/** Lets the process, or the page, hear from outside. */
function breathe(): Promise<void> {
  return new Promise(resolve => {
    if ('setImmediate' in globalThis) setImmediate(resolve);
    else setTimeout(resolve);
  });
}
