import { isInside } from '../Math/isInside';
import { Matrix } from '../Math/Matrix';
import { Rect } from '../Math/Rect';
import type { Vec2 } from '../Math/Vec2';
import { Component, type Fields } from '../Scene/Component';

/** The outline within which a model can be hit. All tests use the node's current position. */
export class PolygonCollider extends Component {
  static override readonly type = 'PolygonCollider';
  static override readonly fields: Fields = { points: 'value' };

  private _points: readonly number[] = [];
  /** The box around the corners in the node's space. */
  private box = new Rect();

  /** x, y of one corner after the other, in the node's space. */
  get points(): readonly number[] {
    return this._points;
  }

  set points(value: readonly number[]) {
    this._points = value;
    this.box = boxAround(value);
  }

  /** Whether a point of the world lies inside. */
  contains(point: Vec2): boolean {
    return isInside(this._points, this.node.toLocal(point));
  }

  /**
   * Whether the two outlines cross, or one lies within the other. Battles ask this thousands of times in a frame,
   * mostly of outlines far apart: nothing is made here, and the boxes are compared first.
   */
  intersects(other: PolygonCollider): boolean {
    if (this._points.length < 6 || other._points.length < 6) return false;
    this.node.worldMatrix(ownPlace);
    other.node.worldMatrix(otherPlace);
    if (!boxesMeet(this.box, ownPlace, other.box, otherPlace)) return false;
    const own = cornersIn(ownPlace, this._points, ownCorners);
    const others = cornersIn(otherPlace, other._points, otherCorners);
    return (
      isInside(other._points, otherPlace.applyInverse(own[0], own[1], corner)) ||
      isInside(this._points, ownPlace.applyInverse(others[0], others[1], corner)) ||
      edgesCross(own, this._points.length, others, other._points.length)
    );
  }
}

// Tests are not nested, so all colliders share these.
const ownPlace = new Matrix();
const otherPlace = new Matrix();
const ownCorners: number[] = [];
const otherCorners: number[] = [];
const corner: Vec2 = { x: 0, y: 0 };

/** Boxes that touch may seem to miss each other by this much. */
const ROUNDING = 1e-6;

function boxAround(points: readonly number[]): Rect {
  const xs = points.filter((_, at) => at % 2 === 0);
  const ys = points.filter((_, at) => at % 2 === 1);
  const [x, y] = [Math.min(...xs), Math.min(...ys)];
  return new Rect(x, y, Math.max(...xs) - x, Math.max(...ys) - y);
}

/** Whether two boxes, each in a space of its own, may meet in the world. */
function boxesMeet(box: Rect, place: Matrix, other: Rect, otherPlace: Matrix): boolean {
  return (
    spansMeet(box, place.a, place.c, place.tx, other, otherPlace.a, otherPlace.c, otherPlace.tx) &&
    spansMeet(box, place.b, place.d, place.ty, other, otherPlace.b, otherPlace.d, otherPlace.ty)
  );
}

/** The same along one axis of the world, for which a point's coordinate is x · alongX + y · alongY + start. */
function spansMeet(
  box: Rect,
  alongX: number,
  alongY: number,
  start: number,
  other: Rect,
  otherAlongX: number,
  otherAlongY: number,
  otherStart: number,
): boolean {
  const centre = (box.x + box.width / 2) * alongX + (box.y + box.height / 2) * alongY + start;
  const otherCentre =
    (other.x + other.width / 2) * otherAlongX + (other.y + other.height / 2) * otherAlongY + otherStart;
  const reach = box.width * Math.abs(alongX) + box.height * Math.abs(alongY);
  const otherReach = other.width * Math.abs(otherAlongX) + other.height * Math.abs(otherAlongY);
  return Math.abs(centre - otherCentre) <= (reach + otherReach) / 2 + ROUNDING;
}

function cornersIn(place: Matrix, points: readonly number[], out: number[]): number[] {
  for (let at = 0; at < points.length; at += 2) {
    const x = points[at];
    const y = points[at + 1];
    out[at] = place.a * x + place.c * y + place.tx;
    out[at + 1] = place.b * x + place.d * y + place.ty;
  }
  return out;
}

/** Whether an edge of one outline has a point in common with an edge of the other. */
function edgesCross(own: number[], length: number, others: number[], otherLength: number): boolean {
  for (let b = 0, a = length - 2; b < length; a = b, b += 2) {
    for (let d = 0, c = otherLength - 2; d < otherLength; c = d, d += 2) {
      if (cross(own, a, b, others, c, d)) return true;
    }
  }
  return false;
}

/** Whether the stretch between corners a and b and that between the others' c and d have a point in common. */
function cross(own: number[], a: number, b: number, others: number[], c: number, d: number): boolean {
  const abc = side(own, a, b, others, c);
  const abd = side(own, a, b, others, d);
  const cda = side(others, c, d, own, a);
  const cdb = side(others, c, d, own, b);
  if (abc * abd < 0 && cda * cdb < 0) return true;
  return (
    (abc === 0 && isBetween(own, a, b, others, c)) ||
    (abd === 0 && isBetween(own, a, b, others, d)) ||
    (cda === 0 && isBetween(others, c, d, own, a)) ||
    (cdb === 0 && isBetween(others, c, d, own, b))
  );
}

/** On which side of the line ab another outline's corner lies: above 0 to the left, 0 on it. */
function side(own: number[], a: number, b: number, others: number[], p: number): number {
  return (own[b] - own[a]) * (others[p + 1] - own[a + 1]) - (own[b + 1] - own[a + 1]) * (others[p] - own[a]);
}

function isBetween(own: number[], a: number, b: number, others: number[], p: number): boolean {
  return (
    others[p] >= Math.min(own[a], own[b]) &&
    others[p] <= Math.max(own[a], own[b]) &&
    others[p + 1] >= Math.min(own[a + 1], own[b + 1]) &&
    others[p + 1] <= Math.max(own[a + 1], own[b + 1])
  );
}
