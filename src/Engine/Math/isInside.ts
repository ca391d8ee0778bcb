import type { Vec2 } from './Vec2';

/**
 * Whether a point lies within an outline, which is written as x, y of one corner after the other. Counts the
 * edges to the right of the point.
 */
export function isInside(outline: readonly number[], { x, y }: Vec2): boolean {
  let inside = false;
  for (let at = 0, last = outline.length - 2; at < outline.length; last = at, at += 2) {
    const ay = outline[at + 1];
    const by = outline[last + 1];
    if (ay > y === by > y) continue;
    const ax = outline[at];
    if (x < ax + ((outline[last] - ax) * (y - ay)) / (by - ay)) inside = !inside;
  }
  return inside;
}
