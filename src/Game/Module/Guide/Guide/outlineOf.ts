import type { Vec2 } from '#engine/Math/Vec2';

/** A cell by its column and row, counted from the top, with its middle. */
interface Square extends Vec2 {
  readonly col: number;
  readonly row: number;
}

/** Edges run with the cell on their right: along its top, down, back, and up. */
const EDGES = [
  { next: [0, -1], from: [0, 0], way: [1, 0] },
  { next: [1, 0], from: [1, 0], way: [0, 1] },
  { next: [0, 1], from: [1, 1], way: [-1, 0] },
  { next: [-1, 0], from: [0, 1], way: [0, -1] },
] as const;

interface Edge {
  readonly from: string;
  readonly to: string;
  readonly way: readonly [number, number];
  readonly corner: Vec2;
}

/**
 * The outline of cells that stand side by side, corner by corner. Of several it is the one with the most corners: what
 * lies apart is left out, and holes are filled.
 */
export function outlineOf(squares: readonly Square[], size: number): Vec2[] | null {
  const cells = new Map(squares.map(square => [keyOf(square.col, square.row), square]));
  const edges = [...cells.values()].flatMap(cell => edgesOf(cell, cells, size));
  const outlines: Vec2[][] = [];
  while (edges.length > 0) outlines.push(cornersOf(takeRound(edges)));
  outlines.sort((a, b) => b.length - a.length);
  return outlines[0] ?? null;
}

function edgesOf({ col, row, x, y }: Square, cells: ReadonlyMap<string, Square>, size: number): Edge[] {
  return EDGES.filter(({ next: [right, down] }) => !cells.has(keyOf(col + right, row + down))).map(
    ({ from: [right, down], way }) => ({
      from: keyOf(col + right, row + down),
      to: keyOf(col + right + way[0], row + down + way[1]),
      way,
      corner: { x: x + (right - 0.5) * size, y: y + (0.5 - down) * size },
    }),
  );
}

/** Takes edges that follow each other, until they are back at the first. */
function takeRound(edges: Edge[]): Edge[] {
  const round = [edges.pop()!];
  for (;;) {
    const last = round[round.length - 1];
    const nexts = edges.filter(({ from }) => from === last.to);
    if (nexts.length === 0) return round;
    // Where two cells meet at a corner only, the way goes over to the other one.
    const next = nexts.find(({ way }) => turnsLeft(last.way, way)) ?? nexts[0];
    edges.splice(edges.indexOf(next), 1);
    round.push(next);
  }
}

function cornersOf(round: readonly Edge[]): Vec2[] {
  return round.filter(({ way }, index) => way !== round.at(index - 1)!.way).map(({ corner }) => corner);
}

function turnsLeft([ax, ay]: readonly [number, number], [bx, by]: readonly [number, number]): boolean {
  return ax * by - ay * bx < 0;
}

function keyOf(col: number, row: number): string {
  return `${col},${row}`;
}
