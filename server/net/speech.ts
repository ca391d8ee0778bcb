import { refuse } from '../world/Refusal';
import type { Role } from '../world/Role';

/** How many messages somebody may send at once, and the pause after which another one is allowed. */
const AT_ONCE = 5;
const PAUSE = 1000;

/** When each role may send the full number again. It is kept across connections. */
const rested = new WeakMap<Role, number>();

/** Refuses players who send too many messages. */
export function checkBreath(role: Role, now: number): void {
  if (breathless(role, now) > (AT_ONCE - 1) * PAUSE) refuse('您说得太快了，请歇口气');
}

/** Counts a message of the role. */
export function spendBreath(role: Role, now: number): void {
  rested.set(role, now + breathless(role, now) + PAUSE);
}

function breathless(role: Role, now: number): number {
  return Math.max((rested.get(role) ?? 0) - now, 0);
}
