import { reportError } from './reportError';

export type Listener = (...args: any[]) => void;

/** The arguments of an event; none if the table does not list it. */
export type Args<Events, Name> = Name extends keyof Events ? Extract<Events[Name], unknown[]> : [];

/** Declared as a method, so that a listener may expect a subclass of its argument. */
export type ListenerOf<Events, Name> = { call(...args: Args<Events, Name>): void }['call'];

interface Subscription {
  readonly name: string;
  readonly callback: Listener;
  readonly target: unknown;
  readonly once: boolean;
  removed: boolean;
}

/** The subscriptions to one event, in their order; removed ones are dropped later. */
interface Queue {
  items: Subscription[];
  /** How many are not removed. */
  length: number;
}

/**
 * Synchronous events. A subscription is identified by name, callback and target, and exists only once; the callback
 * runs with the target as `this`. `Events` lists the arguments of each event.
 *
 * Subscribing and unsubscribing take the same time however many listeners there are.
 */
export class Emitter<Events = {}> {
  private listeners: Map<string, Queue> | null = null;
  /** The same subscriptions by their targets. Each target has only a few. */
  private listenersByTarget: Map<unknown, Subscription[]> | null = null;

  on<Name extends string>(name: Name, callback: ListenerOf<Events, Name>, target?: unknown): void {
    this.subscribe(name, callback, target, false);
  }

  once<Name extends string>(name: Name, callback: ListenerOf<Events, Name>, target?: unknown): void {
    this.subscribe(name, callback, target, true);
  }

  off<Name extends string>(name: Name, callback: ListenerOf<Events, Name>, target?: unknown): void {
    const found = this.subscriptionOf(name, callback, target);
    if (found) this.unsubscribe(found);
  }

  /** Removes every subscription made for the given target, whatever its name. */
  targetOff(target: unknown): void {
    for (const item of [...(this.listenersByTarget?.get(target) ?? [])]) this.unsubscribe(item);
  }

  hasListener(name: string): boolean {
    return this.listeners?.has(name) ?? false;
  }

  /**
   * Delivers at once, in the order of subscription. A listener removed meanwhile is not called, one added
   * meanwhile is not called yet, and an error in one is reported and stops no other.
   */
  emit<Name extends string>(name: Name, ...args: Args<Events, Name>): void {
    const items = this.listeners?.get(name)?.items;
    if (!items) return;
    const { length } = items;
    for (let index = 0; index < length; index++) {
      const item = items[index];
      if (item.removed) continue;
      if (item.once) this.unsubscribe(item);
      try {
        item.callback.apply(item.target, args);
      } catch (error) {
        reportError(error);
      }
    }
  }

  clear(): void {
    for (const { items } of this.listeners?.values() ?? []) for (const item of items) item.removed = true;
    this.listeners = null;
    this.listenersByTarget = null;
  }

  private subscriptionOf(name: string, callback: Listener, target: unknown): Subscription | undefined {
    return this.listenersByTarget
      ?.get(target)
      ?.find(item => item.name === name && item.callback === callback);
  }

  private subscribe(name: string, callback: Listener, target: unknown, once: boolean): void {
    if (this.subscriptionOf(name, callback, target)) return;
    const item = { name, callback, target, once, removed: false };
    this.listeners ??= new Map();
    const queue = this.listeners.get(name);
    if (queue) {
      queue.items.push(item);
      queue.length++;
    } else {
      this.listeners.set(name, { items: [item], length: 1 });
    }
    this.listenersByTarget ??= new Map();
    const own = this.listenersByTarget.get(target);
    if (own) own.push(item);
    else this.listenersByTarget.set(target, [item]);
  }

  private unsubscribe(item: Subscription): void {
    item.removed = true;
    const own = this.listenersByTarget!.get(item.target)!;
    if (own.length === 1) this.listenersByTarget!.delete(item.target);
    else own.splice(own.indexOf(item), 1);

    const queue = this.listeners!.get(item.name)!;
    queue.length--;
    if (queue.length === 0) this.listeners!.delete(item.name);
    // The list is replaced, since a delivery under way still iterates over this one.
    else if (queue.items.length > queue.length * 2) queue.items = queue.items.filter(other => !other.removed);
  }
}
