import { reportError } from '../Base/reportError';
import type { Storage } from './Device';

/** Where the texts are stored, with the methods of a browser's storage. It throws if it refuses. */
export type TextStore = Pick<globalThis.Storage, 'getItem' | 'setItem' | 'removeItem'>;

/**
 * Storage that never throws. A refusal (no room, private mode) is reported when it begins, not again at each
 * further try.
 */
export class SafeStorage implements Storage {
  private refused = false;

  /** Takes a function, since merely accessing the store throws where storage is forbidden. */
  constructor(private readonly store: () => TextStore) {}

  get(key: string): string | null {
    try {
      return this.store().getItem(key);
    } catch {
      return null;
    }
  }

  set(key: string, value: string): boolean {
    return this.write(store => store.setItem(key, value));
  }

  remove(key: string): void {
    this.write(store => store.removeItem(key));
  }

  private write(change: (store: TextStore) => void): boolean {
    try {
      change(this.store());
      this.refused = false;
    } catch (error) {
      if (!this.refused) reportError(error);
      this.refused = true;
    }
    return !this.refused;
  }
}
