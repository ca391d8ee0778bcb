import type { BoardCell } from '../Scene/BoardCell';
import type { BattlePath } from './AStar';

/** What a step of the road is worth to a cell beside it, less its distance. */
const NEARNESS = 100;

/**
 * How suitable some cells are for a robot to build on. It prefers cells in line with its road, and above all those that
 * the monsters cross, the earlier the better.
 */
export function scorePlace(
  cells: readonly BoardCell[],
  road: readonly BoardCell[],
  paths: readonly BattlePath[],
): number {
  let score = 0;
  for (const cell of cells) {
    for (const { row, col } of road) {
      if (row !== cell.row && col !== cell.col) continue;
      score += row * (NEARNESS - Math.abs(row - cell.row) - Math.abs(col - cell.col));
    }
    for (const { path } of paths) {
      const at = path.indexOf(cell);
      if (at >= 0) score *= NEARNESS * (path.length - at);
    }
  }
  return score;
}
