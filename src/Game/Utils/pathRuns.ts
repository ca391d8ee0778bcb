import type { BoardCell } from '../Scene/BoardCell';
import { LandType } from '../Scene/LandType';
import type { BattlePath } from './AStar';

/** A straight stretch of the monsters' way. */
export interface PathRun {
  /** Whose land it leads over. */
  team: number;
  /** In degrees, from 0 to 359. */
  angle: number;
  from: BoardCell;
  to: BoardCell;
}

/**
 * Takes ways apart into straight runs. Where several ways go together there is one run; where nobody builds, and
 * between the cells before the city, there is none.
 */
export function pathRuns(paths: readonly BattlePath[]): PathRun[] {
  /** The directions that have been drawn out of each cell. */
  const drawn = new Map<BoardCell, Set<number>>();
  return splitByTeam(paths).flatMap(({ team, cells }) => runsOf(team, cells, drawn));
}

interface Stretch {
  team: number;
  path: number;
  cells: BoardCell[];
}

/** The parts of each way over the land of one team. They begin with the cell before them, so that they join. */
function splitByTeam(paths: readonly BattlePath[]): Stretch[] {
  const stretches: Stretch[] = [];
  for (const [index, { path }] of paths.entries()) {
    for (const [at, cell] of path.entries()) {
      let stretch = stretches.at(-1);
      if (stretch?.path !== index || stretch.team !== cell.team) {
        stretch = { team: cell.team, path: index, cells: path.slice(Math.max(0, at - 1), at) };
        stretches.push(stretch);
      }
      stretch.cells.push(cell);
    }
  }
  return stretches.sort((a, b) => a.team - b.team || a.path - b.path);
}

function runsOf(team: number, cells: readonly BoardCell[], drawn: Map<BoardCell, Set<number>>): PathRun[] {
  const runs: PathRun[] = [];
  for (let at = 0; at < cells.length - 1; ) {
    const from = cells[at];
    let end = at;
    let angle = 0;
    while (end < cells.length - 1 && isShown(from, cells[at + 1])) {
      const next = angleTo(from, cells[end + 1]);
      if (end > at && next !== angle) break;
      angle = next;
      const angles = drawn.get(cells[end]) ?? new Set();
      if (angles.has(angle)) break;
      drawn.set(cells[end], angles.add(angle));
      end++;
    }
    if (end > at) runs.push({ team, angle, from, to: cells[end] });
    at = Math.max(end, at + 1);
  }
  return runs;
}

function isShown(cell: BoardCell, next: BoardCell): boolean {
  return cell.landType < LandType.Moat || (cell.landType === LandType.Moat && next.landType < LandType.Moat);
}

function angleTo(from: BoardCell, to: BoardCell): number {
  const degrees = Math.floor((Math.atan2(to.y - from.y, to.x - from.x) * 180) / Math.PI);
  return (degrees + 360) % 360;
}
