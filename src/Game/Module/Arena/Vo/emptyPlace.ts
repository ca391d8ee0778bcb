import type { ArenaRoleEntry } from '../../../Protocol/Arena';

/** A place of the ladder that nobody holds. */
export function emptyPlace(rank: number): ArenaRoleEntry {
  return { rank, si: 0, head: 0, name: '', chapter: 0, grade: 0, ap: 0, cards: [] };
}

/** The first places of the ladder; at least this many. */
export function fillPlaces(entries: readonly ArenaRoleEntry[], least: number): ArenaRoleEntry[] {
  const missing = Math.max(0, least - entries.length);
  return [...entries, ...Array.from({ length: missing }, (_, i) => emptyPlace(entries.length + i + 1))];
}
