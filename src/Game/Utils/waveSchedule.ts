export interface Arrival {
  /** The monster. */
  id: number;
  /** Seconds from the wave's beginning. */
  time: number;
}

/**
 * When the monsters of a wave come. Its rushes follow each other; within one, those of a kind are spread evenly, the
 * last of them at its very end.
 */
export function waveSchedule(
  rushTimes: readonly number[],
  monsters: readonly (readonly number[])[],
  counts: readonly (readonly number[])[],
): Arrival[] {
  const arrivals: Arrival[] = [];
  let start = 0;
  for (const [rush, length] of rushTimes.entries()) {
    for (const [kind, id] of (monsters[rush] ?? []).entries()) {
      const count = counts[rush]?.[kind] ?? 0;
      for (let i = 1; i <= count; i++) arrivals.push({ id, time: start + (i * length) / count });
    }
    start += length;
  }
  return arrivals;
}
