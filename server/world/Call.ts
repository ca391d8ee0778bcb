import type { Replies } from '#core/Net/Protocol';
import type { Deed } from './Deed';
import { Purse } from './Purse';
import type { Role } from './Role';
import type { World } from './World';

/** Tells a player something. */
export type Send = <C extends keyof Replies>(cmd: C, body: Replies[C]) => void;

/**
 * One thing that happens to a player: a request of theirs, or something the server does by itself.
 *
 * What it tells the player leaves together at its end, in the order that the client relies on: counts, the
 * feature's own pushes, the reply, and last the rewards to show. A refused request tells nothing else.
 */
export class Call {
  readonly purse: Purse;
  private readonly pushes: ((send: Send) => void)[] = [];

  constructor(
    readonly world: World,
    readonly role: Role,
  ) {
    this.purse = new Purse(role, world);
  }

  get now(): number {
    return this.world.clock.now();
  }

  /** Tells the player something under a command of its own. */
  push<C extends keyof Replies>(cmd: C, body: Replies[C]): void {
    this.pushes.push(send => send(cmd, body));
  }

  /** Lets the features that count such things know what the player has done. */
  note(deed: Deed, count = 1, of = 0): void {
    for (const feature of this.world.features) feature.onDeed?.(this, deed, count, of);
  }

  /** Lets the features see what follows from the changes. */
  settle(): void {
    for (const feature of this.world.features) feature.settle?.(this);
  }

  /** Hands everything to the player, with the reply in its place. */
  finish(send: Send, reply?: () => void): void {
    this.purse.tellCounts(send);
    for (const push of this.pushes) push(send);
    reply?.();
    this.purse.tellRewards(send);
  }
}
