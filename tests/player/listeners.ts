import { GameClient } from '#core/Net/GameClient';
import type { Emitter } from '#engine/Base/Emitter';

/** How many calls each event of an object leads to. */
export function countListeners(emitter: Emitter): Record<string, number> {
  const events = [...(emitter['listeners'] ?? [])];
  return Object.fromEntries(events.map(([name, listeners]) => [name, listeners.length]));
}

/** The packets that lead to more than one call, out of all that are heard. */
export function packetsHeardTwice(): string[] {
  const packets = Object.entries(countListeners(GameClient.ins)).filter(([name]) => name.startsWith('cmd:'));
  if (packets.length < 50) throw new Error('the managers do not listen');
  return packets.filter(([, calls]) => calls > 1).map(([name]) => name);
}
