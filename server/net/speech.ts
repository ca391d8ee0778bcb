import { refuse } from '../world/Refusal';
import type { Role } from '../world/Role';

/** So often somebody may speak at once, and then again after each pause. */
const AT_ONCE = 5;
const PAUSE = 1000;

/** When each has got their breath back. A new connection changes nothing. */
const rested = new WeakMap<Role, number>();

/** Refuses those who don't let others get a word in. */
export function checkBreath(role: Role, now: number): void {
  if (breathless(role, now) > (AT_ONCE - 1) * PAUSE) refuse('您说得太快了，请歇口气');
}

/** The role has spoken. */
export function spendBreath(role: Role, now: number): void {
  rested.set(role, now + breathless(role, now) + PAUSE);
}

function breathless(role: Role, now: number): number {
  return Math.max((rested.get(role) ?? 0) - now, 0);
}
