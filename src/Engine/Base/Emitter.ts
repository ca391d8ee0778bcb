import { runSafely } from './reportError';

export type Listener = (...args: any[]) => void;

/** What an event carries. One that the table leaves out carries nothing. */
export type Args<Events, Name> = Name extends keyof Events ? Extract<Events[Name], unknown[]> : [];

/** Written as a method, so that a listener may name the subclass that it knows will come. */
export type ListenerOf<Events, Name> = { call(...args: Args<Events, Name>): void }['call'];

interface Subscription {
  callback: Listener;
  target: unknown;
  once: boolean;
  removed: boolean;
}

/**
 * Synchronous events. A subscription is the triple of name, callback and target, and exists once;
 * the callback runs with the target as its receiver. `Events` tells what each event carries, by its name.
 */
export class Emitter<Events = {}> {
  private listeners: Map<string, Subscription[]> | null = null;

  on<Name extends string>(name: Name, callback: ListenerOf<Events, Name>, target?: unknown): void {
    this.subscribe(name, callback, target, false);
  }

  once<Name extends string>(name: Name, callback: ListenerOf<Events, Name>, target?: unknown): void {
    this.subscribe(name, callback, target, true);
  }

  off<Name extends string>(name: Name, callback: ListenerOf<Events, Name>, target?: unknown): void {
    this.removeWhere(name, item => item.callback === callback && item.target === target);
  }

  /** Removes every subscription made for the given target, whatever its name. */
  targetOff(target: unknown): void {
    for (const name of [...(this.listeners?.keys() ?? [])]) {
      this.removeWhere(name, item => item.target === target);
    }
  }

  hasListener(name: string): boolean {
    return this.listeners?.has(name) ?? false;
  }

  /**
   * Delivers at once, in the order of subscription. A listener removed meanwhile is not called, one added
   * meanwhile is not called yet, and an error in one is reported and stops no other.
   */
  emit<Name extends string>(name: Name, ...args: Args<Events, Name>): void {
    const items = this.listeners?.get(name);
    if (!items) return;
    for (const item of items) {
      if (item.removed) continue;
      if (item.once) this.removeWhere(name, other => other === item);
      runSafely(() => item.callback.apply(item.target, args));
    }
  }

  clear(): void {
    for (const name of [...(this.listeners?.keys() ?? [])]) this.removeWhere(name, () => true);
  }

  private subscribe(name: string, callback: Listener, target: unknown, once: boolean): void {
    this.listeners ??= new Map();
    const items = this.listeners.get(name) ?? [];
    if (items.some(item => item.callback === callback && item.target === target)) return;
    // The list is replaced, never changed: a delivery under way goes on over the old one.
    this.listeners.set(name, [...items, { callback, target, once, removed: false }]);
  }

  private removeWhere(name: string, test: (item: Subscription) => boolean): void {
    const items = this.listeners?.get(name);
    if (!items) return;
    const kept: Subscription[] = [];
    for (const item of items) {
      if (test(item)) item.removed = true;
      else kept.push(item);
    }
    if (kept.length === 0) this.listeners!.delete(name);
    else if (kept.length < items.length) this.listeners!.set(name, kept);
  }
}
