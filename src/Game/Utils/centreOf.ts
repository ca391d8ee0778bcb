import type { Vec2 } from '#engine/Math/Vec2';

/** The middle of the box around some places. */
export function centreOf(places: readonly Vec2[]): Vec2 {
  const xs = places.map(({ x }) => x);
  const ys = places.map(({ y }) => y);
  return {
    x: (Math.min(...xs) + Math.max(...xs)) / 2,
    y: (Math.min(...ys) + Math.max(...ys)) / 2,
  };
}
