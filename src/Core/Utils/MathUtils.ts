import { device } from '#engine/Device/Device';
import { Color } from '#engine/Math/Color';
import type { Vec2 } from '#engine/Math/Vec2';
import { Node } from '#engine/Scene/Node';
import { ApiUtils } from './ApiUtils';

/** From the largest down; a number below the last is written out. */
const UNITS = [
  [1e15, 'Q'],
  [1e12, 'T'],
  [1e9, 'B'],
  [1e6, 'M'],
  [1e3, 'K'],
] as const;

export class MathUtils {
  static readonly Rad2Deg = 180 / Math.PI;
  static readonly Deg2Rad = Math.PI / 180;
  /** Larger than anything that is compared with it. */
  static readonly MaxLongInt = 2 ** 64;

  // Chance

  /**
   * A whole number from a to b, or from 0 to a. Both ends are half as likely as the numbers between them; drop rates
   * and battle rolls are tuned for that.
   */
  static randomInt(a: number, b?: number): number {
    return Math.round(MathUtils.randomFloat(a, b));
  }

  /** From a up to b, or from 0 up to a. */
  static randomFloat(a: number, b?: number): number {
    const r = device.nature.random();
    return b === undefined ? r * a : a + r * (b - a);
  }

  /** A random element of the list; the first and the last are half as likely as the others. */
  static randomAverage<T>(list: readonly T[] | null | undefined): T | null {
    return list?.length ? list[MathUtils.randomInt(list.length - 1)] : null;
  }

  /** A random index; each is as likely as its weight says. */
  static weightsRandom(weights: readonly number[]): number {
    const total = weights.reduce((sum, weight) => sum + weight, 0);
    const drawn = MathUtils.randomInt(1, total);
    let sum = 0;
    for (let index = 0; index < weights.length; index++) {
      sum += weights[index];
      if (sum >= drawn) return index;
    }
    return 0;
  }

  /** Shuffles the list in place and returns it. */
  static shiffRand<T>(list: T[]): T[] {
    for (let last = list.length - 1; last > 0; last--) {
      const other = Math.floor(device.nature.random() * (last + 1));
      [list[last], list[other]] = [list[other], list[last]];
    }
    return list;
  }

  /** Up to `count` different elements in random order; the list itself if it has no more than that. */
  static getRandomList<T>(list: T[], count: number): T[] {
    if (count === 0) return [];
    return list.length <= count ? list : MathUtils.shiffRand([...list]).slice(0, count);
  }

  // Geometry

  static distance2(x1: number, y1: number, x2: number, y2: number): number {
    return Math.sqrt(MathUtils.squaredDistance2(x1, y1, x2, y2));
  }

  static squaredDistance2(x1: number, y1: number, x2: number, y2: number): number {
    return (x2 - x1) ** 2 + (y2 - y1) ** 2;
  }

  /** The point at an angle and a distance from (x, y). */
  static to(x: number, y: number, radian: number, distance: number): Vec2 {
    return ApiUtils.v2(x + distance * Math.cos(radian), y + distance * Math.sin(radian));
  }

  /** Brings degrees, from -360 upwards, into the range from 0 to 360. */
  static absAngle(degrees: number): number {
    return (degrees + 360) % 360;
  }

  /** Brings degrees into the range from -180 to 180, if they are off by one turn at most. */
  static signAngle(degrees: number): number {
    if (degrees > 180) return degrees - 360;
    if (degrees < -180) return degrees + 360;
    return degrees;
  }

  /** The drawing order at a height: whatever is lower stands in front. */
  static getZIndex(y: number): number {
    return MathUtils.clamp(Math.ceil(-y), Node.MIN_Z, Node.MAX_Z);
  }

  /** The Bézier curve of the control points, as `steps + 1` points; without steps, the first point only. */
  static bezier2(points: readonly Vec2[], steps: number): Vec2[] {
    if (steps < 1) return points.slice(0, 1).map(({ x, y }) => ApiUtils.v2(x, y));
    return Array.from({ length: steps + 1 }, (_, step) => pointOfCurve(points, step / steps));
  }

  // Numbers

  static clamp(value: number, min: number, max: number): number {
    return value < min ? min : Math.min(value, max);
  }

  static lerp(a: number, b: number, t: number): number {
    return a + (b - a) * MathUtils.clamp(t, 0, 1);
  }

  /** Whether two numbers agree to the fourteenth decimal. */
  static equalFloat(a: number, b: number): boolean {
    return Math.round(a * 1e14) === Math.round(b * 1e14);
  }

  /** "1.2K" for 1234 and one decimal. Always rounds down. */
  static convertToUnits(value: number, decimals = 0): string {
    const unit = UNITS.find(([size]) => value >= size);
    if (!unit) return String(value);
    const [size, letter] = unit;
    const precision = 10 ** decimals;
    return Math.floor((value / size) * precision) / precision + letter;
  }

  /** The colour of 0xRRGGBB. */
  static convertColor(rgb: number, alpha = 255): Color {
    return new Color((rgb >> 16) & 255, (rgb >> 8) & 255, rgb & 255, alpha);
  }

  static hasIntersection<T>(a: readonly T[], b: readonly T[]): boolean {
    return a.some(item => b.includes(item));
  }
}

/** Interpolates between neighbours, again and again, until one point is left. */
function pointOfCurve(points: readonly Vec2[], t: number): Vec2 {
  const rest = points.map(({ x, y }) => ApiUtils.v2(x, y));
  for (let last = rest.length - 1; last > 0; last--) {
    for (let index = 0; index < last; index++) {
      rest[index].x = (1 - t) * rest[index].x + t * rest[index + 1].x;
      rest[index].y = (1 - t) * rest[index].y + t * rest[index + 1].y;
    }
  }
  return rest[0];
}
