import { GameClient } from '#core/Net/GameClient';
import type { Emitter } from '#engine/Base/Emitter';

/** The number of listeners for each event of an object. */
export function countListeners(emitter: Emitter): Record<string, number> {
  const events = [...(emitter['listeners'] ?? [])];
  return Object.fromEntries(events.map(([name, listeners]) => [name, listeners.length]));
}

/** The packets with more than one listener. */
export function packetsHeardTwice(): string[] {
  const packets = Object.entries(countListeners(GameClient.ins)).filter(([name]) => name.startsWith('cmd:'));
  if (packets.length < 50) throw new Error('the managers do not listen');
  return packets.filter(([, calls]) => calls > 1).map(([name]) => name);
}
