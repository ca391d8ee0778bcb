import { reportError } from '../Base/reportError';
import type { Storage } from './Device';

/** What keeps the texts, in the form of a browser's storage. It throws when it refuses. */
export type TextStore = Pick<globalThis.Storage, 'getItem' | 'setItem' | 'removeItem'>;

/**
 * Storage that never throws. A refusal (no room, private mode) is reported when it begins, not again at each
 * further try.
 */
export class SafeStorage implements Storage {
  private refused = false;

  /** Where storage is forbidden, already asking for the store throws. */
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
