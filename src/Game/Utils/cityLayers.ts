import { ActorType } from '#core/Actor/ActorType';
import type { BoardCell } from '../Scene/BoardCell';
import { LandType } from '../Scene/LandType';
import type { BattlePath } from './AStar';

/**
 * The city's cells on the monsters' ways, from the king outwards: the first layer holds where each way ends, the next
 * one what lies a step before that, and so on. A cell counts once, where it comes first.
 */
export function cityLayers(paths: readonly BattlePath[]): BoardCell[][] {
  const sections = new Map(paths.map(({ path }) => citySection(path)).map(cells => [keyOf(cells), cells]));
  sections.delete('');
  // Older cells first; of the ways that end on the same cell, the longest.
  const ordered = [...sections.values()].sort((a, b) => a[0].objId - b[0].objId || b.length - a.length);
  const placed = new Set<BoardCell>();
  const count = Math.max(0, ...ordered.map(cells => cells.length));
  return Array.from({ length: count }, (_, step) => {
    const layer: BoardCell[] = [];
    for (const { [step]: cell } of ordered) {
      if (!cell || placed.has(cell)) continue;
      placed.add(cell);
      layer.push(cell);
    }
    return layer;
  });
}

/** What of a way lies in the city before the king, backwards. */
function citySection(path: readonly BoardCell[]): BoardCell[] {
  return path
    .filter(({ landType, tower }) => landType === LandType.City && tower?.type !== ActorType.Hero)
    .reverse();
}

function keyOf(cells: readonly BoardCell[]): string {
  return cells.map(({ objId }) => objId).join();
}
