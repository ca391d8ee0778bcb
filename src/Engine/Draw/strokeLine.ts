import type { Vec2 } from '../Math/Vec2';

/** Where a line turns by more than 120 degrees, its corner is cut off. */
const SHARPEST = 1 + Math.cos((120 * Math.PI) / 180);

/** Triangles as a pen takes them. */
export interface Mesh {
  readonly xy: number[];
  readonly indices: number[];
}

/** The triangles of a line of some width through the points. */
export function strokeLine(points: readonly Vec2[], closed: boolean, width: number): Mesh {
  const mesh: Mesh = { xy: [], indices: [] };
  const line = points.filter((point, at) => at === 0 || length(across(points[at - 1], point)) > 0);
  if (closed && length(across(line[line.length - 1], line[0])) === 0) line.pop();
  const count = closed ? line.length : line.length - 1;
  /** The side of one stretch of the line: half its width to the left. */
  const side = (at: number): Vec2 | null => {
    if (!closed && (at < 0 || at >= count)) return null;
    const from = (at + line.length) % line.length;
    const step = across(line[from], line[(from + 1) % line.length]);
    return scaled(step, width / 2 / length(step));
  };
  for (let at = 0; at < count; at++) {
    const from = line[at];
    const to = line[(at + 1) % line.length];
    const own = side(at)!;
    const next = side(at + 1);
    const start = joint(side(at - 1), own);
    const end = joint(next, own);
    addQuad(mesh, moved(from, start, -1), moved(to, end, -1), moved(to, end, 1), moved(from, start, 1));
    if (next && end === own) addWedge(mesh, to, own, next);
  }
  return mesh;
}

/** Where the sides of two stretches meet; a stretch that ends there, or turns sharply, keeps its own. */
function joint(other: Vec2 | null, own: Vec2): Vec2 {
  if (!other) return own;
  const sum = { x: own.x + other.x, y: own.y + other.y };
  const share = (sum.x * own.x + sum.y * own.y) / (own.x ** 2 + own.y ** 2);
  return share < SHARPEST ? own : scaled(sum, 1 / share);
}

/** Fills the gap on the outer side of a sharp corner. */
function addWedge(mesh: Mesh, corner: Vec2, before: Vec2, after: Vec2): void {
  const outer = before.x * after.y - before.y * after.x > 0 ? -1 : 1;
  addQuad(mesh, corner, moved(corner, before, outer), moved(corner, after, outer), corner);
}

function addQuad({ xy, indices }: Mesh, ...corners: [Vec2, Vec2, Vec2, Vec2]): void {
  const first = xy.length / 2;
  for (const { x, y } of corners) xy.push(x, y);
  indices.push(first, first + 1, first + 2, first, first + 2, first + 3);
}

/** The step from one point to another, turned to the left. */
function across(from: Vec2, to: Vec2): Vec2 {
  return { x: from.y - to.y, y: to.x - from.x };
}

function length({ x, y }: Vec2): number {
  return Math.hypot(x, y);
}

function scaled({ x, y }: Vec2, factor: number): Vec2 {
  return { x: x * factor, y: y * factor };
}

function moved(point: Vec2, by: Vec2, factor: number): Vec2 {
  return { x: point.x + by.x * factor, y: point.y + by.y * factor };
}
