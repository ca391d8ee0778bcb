/**
 * A mutable pair of coordinates; `Matrix.applyInverse` fills one in place.
 */
export interface Vec2 {
  x: number;
  y: number;
}
