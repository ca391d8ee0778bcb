import { type Easing, easing } from './Easing';

/**
 * A value at a time in seconds. The way to the next key eases in and out (`sineInOut`) unless another easing
 * is named; `hold` keeps the value until the next key.
 */
export type Key = [time: number, value: number, way?: Easing | 'hold'];

/** A value that changes over time, read at any time. */
export class Track {
  private readonly ways: (((t: number) => number) | null)[];

  constructor(private readonly keys: readonly Key[]) {
    this.ways = keys.map(([, , way = 'sineInOut']) => (way === 'hold' ? null : easing(way)));
  }

  /** Before its first and after its last key the value stands still. */
  at(time: number): number {
    const { keys } = this;
    const last = keys.length - 1;
    if (time <= keys[0][0]) return keys[0][1];
    if (time >= keys[last][0]) return keys[last][1];
    let index = 0;
    while (keys[index + 1][0] <= time) index++;
    const [from, value] = keys[index];
    const [to, next] = keys[index + 1];
    const way = this.ways[index];
    return way && value !== next ? value + (next - value) * way((time - from) / (to - from)) : value;
  }
}
