/*
 * Keeps a corner and a size and derives the far edges from them, so the tests and the union expect
 * width and height not to be negative.
 */
import type { Vec2 } from './Vec2';

/** An axis-parallel box; x and y are its lower left corner. */
export class Rect {
  constructor(
    public x = 0,
    public y = 0,
    public width = 0,
    public height = 0,
  ) {}

  get right(): number {
    return this.x + this.width;
  }

  get top(): number {
    return this.y + this.height;
  }

  contains(point: Vec2): boolean {
    return point.x >= this.x && point.x <= this.right && point.y >= this.y && point.y <= this.top;
  }

  intersects(other: Rect): boolean {
    return this.x <= other.right && other.x <= this.right && this.y <= other.top && other.y <= this.top;
  }

  /**
   * An empty box still counts as a point: `new Rect()` joined with x 5 to 9 spans 0 to 9.
   */
  union(other: Rect): Rect {
    const x = Math.min(this.x, other.x);
    const y = Math.min(this.y, other.y);
    return new Rect(x, y, Math.max(this.right, other.right) - x, Math.max(this.top, other.top) - y);
  }
}
