import { isInside } from '../Math/isInside';
import type { Vec2 } from '../Math/Vec2';
import { Component, type Fields } from '../Scene/Component';

/** The outline within which a model can be hit. All tests go by where the node is at the moment. */
export class PolygonCollider extends Component {
  static override readonly type = 'PolygonCollider';
  static override readonly fields: Fields = { points: 'value' };

  /** x, y of one corner after the other, in the node's space. */
  points: readonly number[] = [];

  /** The corners in the world. */
  worldPoints(): Vec2[] {
    const matrix = this.node.worldMatrix();
    const corners: Vec2[] = [];
    for (let at = 0; at + 1 < this.points.length; at += 2) {
      corners.push(matrix.apply(this.points[at], this.points[at + 1]));
    }
    return corners;
  }

  /** Whether a point of the world lies inside. */
  contains(point: Vec2): boolean {
    return isInside(this.points, this.node.toLocal(point));
  }

  /** Whether the two outlines cross, or one lies within the other. */
  intersects(other: PolygonCollider): boolean {
    const own = this.worldPoints();
    const others = other.worldPoints();
    if (own.length < 3 || others.length < 3) return false;
    if (other.contains(own[0]) || this.contains(others[0])) return true;
    return own.some((a, index) => {
      const b = own[(index + 1) % own.length];
      return others.some((c, place) => cross(a, b, c, others[(place + 1) % others.length]));
    });
  }
}

/** Whether the stretches ab and cd have a point in common. */
function cross(a: Vec2, b: Vec2, c: Vec2, d: Vec2): boolean {
  const abc = side(a, b, c);
  const abd = side(a, b, d);
  const cda = side(c, d, a);
  const cdb = side(c, d, b);
  if (abc * abd < 0 && cda * cdb < 0) return true;
  return (
    (abc === 0 && isBetween(a, b, c)) ||
    (abd === 0 && isBetween(a, b, d)) ||
    (cda === 0 && isBetween(c, d, a)) ||
    (cdb === 0 && isBetween(c, d, b))
  );
}

/** On which side of the line ab the point lies: above 0 to the left, 0 on it. */
function side(a: Vec2, b: Vec2, point: Vec2): number {
  return (b.x - a.x) * (point.y - a.y) - (b.y - a.y) * (point.x - a.x);
}

function isBetween(a: Vec2, b: Vec2, point: Vec2): boolean {
  return (
    point.x >= Math.min(a.x, b.x) &&
    point.x <= Math.max(a.x, b.x) &&
    point.y >= Math.min(a.y, b.y) &&
    point.y <= Math.max(a.y, b.y)
  );
}
