import type { Replies } from '#core/Net/Protocol';
import type { Deed } from './Deed';
import { Purse } from './Purse';
import type { Role } from './Role';
import type { World } from './World';

/** Tells a player something. */
export type Send = <C extends keyof Replies>(cmd: C, body: Replies[C]) => void;

/**
 * One event for a player: a request, or something that the server does by itself.
 *
 * All messages to the player are sent together at its end, in the order that the client relies on: counts, the
 * feature's own pushes, the reply, and finally the rewards to show. If a request is refused, nothing else is sent.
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

  /** Sends the player a push. */
  push<C extends keyof Replies>(cmd: C, body: Replies[C]): void {
    this.pushes.push(send => send(cmd, body));
  }

  /** Reports what the player has done to the features that count it. */
  note(deed: Deed, count = 1, of = 0): void {
    for (const feature of this.world.features) feature.onDeed?.(this, deed, count, of);
  }

  /** Lets the features see what follows from the changes. */
  settle(): void {
    for (const feature of this.world.features) feature.settle?.(this);
  }

  /** Sends everything to the player, with the reply in its place. */
  finish(send: Send, reply?: () => void): void {
    this.purse.tellCounts(send);
    for (const push of this.pushes) push(send);
    reply?.();
    this.purse.tellRewards(send);
  }
}
