import { Command } from '#core/Net/Command';
import { GameClient } from '#core/Net/GameClient';
import { frameQueue } from '#engine/Base/FrameQueue';

/** Hears what was told until now, without letting time go on: equal stories go equally on a busy machine, too. */
export async function hear(): Promise<void> {
  const answer = { hasCome: false };
  const onAnswer = () => {
    answer.hasCome = true;
  };
  GameClient.ins.onNetCmd(Command.HeartbeatResp, onAnswer, answer);
  GameClient.ins.send(Command.HeartbeatReq);
  while (!answer.hasCome && GameClient.ins.connected) {
    await breathe();
    frameQueue.deliver();
  }
  GameClient.ins.offNetCmd(Command.HeartbeatResp, onAnswer, answer);
}

/** Lets the process, or the page, hear from outside. */
function breathe(): Promise<void> {
  return new Promise(resolve => {
    if ('setImmediate' in globalThis) setImmediate(resolve);
    else setTimeout(resolve);
  });
}
