import { type Easing, easing } from './Easing';

/**
 * A value at a time in seconds. The way to the next key eases in and out (`sineInOut`) unless another easing
 * is named; `hold` keeps the value until the next key.
 */
export type Key = [time: number, value: number, way?: Easing | 'hold'];

/** A value that changes over time, read at any time. */
export class Track {
  /** Side by side, since models read thousands of tracks in a frame. */
  private readonly times: Float64Array;
  private readonly values: Float64Array;
  private readonly ways: (((t: number) => number) | null)[];

  constructor(keys: readonly Key[]) {
    this.times = Float64Array.from(keys, ([time]) => time);
    this.values = Float64Array.from(keys, ([, value]) => value);
    this.ways = keys.map(([, , way = 'sineInOut']) => (way === 'hold' ? null : easing(way)));
  }

  /** Before its first and after its last key the value stands still. */
  at(time: number): number {
    const { times, values } = this;
    const last = times.length - 1;
    if (time <= times[0]) return values[0];
    if (time >= times[last]) return values[last];
    let index = 0;
    while (times[index + 1] <= time) index++;
    const value = values[index];
    const next = values[index + 1];
    const way = this.ways[index];
    if (!way || value === next) return value;
    return value + (next - value) * way((time - times[index]) / (times[index + 1] - times[index]));
  }
}
