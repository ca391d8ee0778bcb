import type { AssetAnswer } from './AssetTypes';
import { attempt } from './answers';

/**
 * Loads that are done once for all who ask: what was loaded is kept, those who ask meanwhile wait for the same
 * answer, and a failure is forgotten, so that the next to ask tries again.
 */
export class SharedLoads<T> {
  private readonly loaded = new Map<string, T>();
  private readonly waiting = new Map<string, AssetAnswer<T>[]>();

  /** `onFailure` hears of each failed load once, however many have asked. */
  constructor(private readonly onFailure: (error: Error) => void = () => {}) {}

  get(key: string): T | null {
    return this.loaded.get(key) ?? null;
  }

  /** Lets the next one to ask load it anew. */
  forget(key: string): void {
    this.loaded.delete(key);
  }

  load(key: string, start: (answer: AssetAnswer<T>) => void, answer: AssetAnswer<T>): void {
    const known = this.loaded.get(key);
    if (known !== undefined) {
      answer(null, known);
      return;
    }
    const others = this.waiting.get(key);
    if (others) {
      others.push(answer);
      return;
    }
    this.waiting.set(key, [answer]);
    const finish: AssetAnswer<T> = (error, value) => {
      const askers = this.waiting.get(key) ?? [];
      this.waiting.delete(key);
      if (error) this.onFailure(error);
      else this.loaded.set(key, value!);
      for (const ask of askers) ask(error, value);
    };
    attempt(finish, () => start(finish));
  }
}
