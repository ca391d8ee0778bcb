import { ActorType } from '#core/Actor/ActorType';
import type { BoardCell } from '../Scene/BoardCell';

/** What adds to the cost of a cell. */
export enum PathType {
  Everything = 1,
  /** Cards cost nothing. */
  AllButCards = 2,
  OnlyCards = 3,
}

/** A way over the board, from its first cell to its goal. */
export interface BattlePath {
  readonly type: PathType;
  readonly path: readonly BoardCell[];
}

/** A cell that was discovered. */
interface PathNode {
  readonly cell: BoardCell;
  /** The cost of the path to it. */
  readonly g: number;
  /** Its priority in the queue. */
  readonly f: number;
  readonly parent: PathNode | null;
}

/** Nodes that a search looks at before it gives up. */
const COST_MAXVALUE = 5000;
const STEP_COST = 14;
/** Column and row of the neighbours: above, right, below, left. */
const NEARBY = [
  [0, -1],
  [1, 0],
  [0, 1],
  [-1, 0],
] as const;

/**
 * Finds the way that monsters walk. No cell is closed, but some are expensive: if every way is barred, the path leads
 * through a tower.
 *
 * This is not the shortest way, and must not become it, since players know the monsters' habits. A cell keeps the first
 * path that has reached it, and its priority includes those of all cells before it.
 */
export class AStar {
  constructor(private readonly grid: readonly (readonly BoardCell[])[]) {}

  /** From a column (x) and row (y) to a cell; null when it stands there already, or is too far away. */
  findPath(start: { x: number; y: number }, goal: BoardCell, type = PathType.Everything): BattlePath | null {
    const cell = this.getNodeBy(start.x, start.y);
    return cell && cell !== goal ? this.searchPath(cell, goal, type) : null;
  }

  getNodeBy(col: number, row: number): BoardCell | null {
    return this.grid[row]?.[col] ?? null;
  }

  private searchPath(start: BoardCell, goal: BoardCell, type: PathType): BattlePath | null {
    const open: PathNode[] = [{ cell: start, g: 0, f: 0, parent: null }];
    const known = new Set([start.objId]);
    for (let looks = 0; open.length > 0 && looks < COST_MAXVALUE; looks++) {
      const node = open.shift()!;
      if (node.cell === goal) return { type, path: pathTo(node) };
      for (const [right, down] of NEARBY) {
        const cell = this.getNodeBy(node.cell.col + right, node.cell.row + down);
        if (!cell || known.has(cell.objId)) continue;
        known.add(cell.objId);
        const g = node.g + STEP_COST;
        const h = Math.abs(cell.row - goal.row) + Math.abs(cell.col - goal.col);
        addNode(open, { cell, g, f: g + h + node.f + weightOf(cell, type), parent: node });
      }
    }
    return null;
  }
}

function weightOf({ tower, weight }: BoardCell, type: PathType): number {
  if (type === PathType.Everything) return weight;
  const isCard = tower?.type === ActorType.Card;
  return isCard === (type === PathType.OnlyCards) ? weight : 0;
}

/** Keeps the queue sorted. The order of nodes with the same priority decides which way monsters take. */
function addNode(open: PathNode[], node: PathNode): void {
  open.splice(placeFor(open, node.f), 0, node);
}

function placeFor(open: readonly PathNode[], f: number): number {
  const last = open.length - 1;
  if (last < 0 || f <= open[0].f) return 0;
  if (f > open[last].f) return last + 1;
  if (f === open[last].f) return last;
  let low = 0;
  let high = open.length;
  while (low < high) {
    const middle = (low + high) >> 1;
    if (f === open[middle].f) return middle;
    if (f < open[middle].f) high = middle;
    else low = middle + 1;
  }
  return low;
}

function pathTo(goal: PathNode): BoardCell[] {
  const path: BoardCell[] = [];
  for (let node: PathNode | null = goal; node; node = node.parent) path.push(node.cell);
  return path.reverse();
}
