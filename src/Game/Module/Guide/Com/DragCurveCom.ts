import { UIComponent } from '#core/UI/UIComponent';
import { MathUtils } from '#core/Utils/MathUtils';
import { Graphics } from '#engine/Draw/Graphics';
import { Color } from '#engine/Math/Color';
import type { Vec2 } from '#engine/Math/Vec2';

/** Between two points of the curve. Every other stretch is drawn. */
const STEP = 20;
/** How far the curve swings out. */
const SWING = { x: 100, y: 80 };
const SPEED = 300;

/** Gold with a dark rim, from the lowest to the topmost: it has to be seen on any ground. */
const STROKES = [
  { lineWidth: 15, strokeColor: Color.fromHex('#2a1b3d') },
  { lineWidth: 8, strokeColor: Color.fromHex('#ffd84d') },
];

/** The strokes of the arrow's head. */
const HEAD = { length: 20, angle: 30 * MathUtils.Deg2Rad };

/** The way of a drag, as a dashed curve with an arrow's head. Something can run along it, over and over. */
export class DragCurveCom extends UIComponent {
  private readonly graphics = this.part(Graphics);
  /** From its beginning, where the node stands. */
  private points: Vec2[] = [];
  private end: Vec2 = { x: 0, y: 0 };
  private way = 0;

  protected override onInit(): void {
    this.removeListenerTouch();
  }

  /** Both ends are places beside the node. They can move while it is seen. */
  draw(from: Vec2, to: Vec2): void {
    const end = { x: to.x - from.x, y: to.y - from.y };
    this.view.position = from;
    if (Math.hypot(end.x - this.end.x, end.y - this.end.y) < 1) return;
    this.end = end;
    const control = { x: 0.7 * end.x + SWING.x, y: 0.7 * end.y + SWING.y };
    const steps = Math.trunc(Math.hypot(end.x, end.y) / STEP);
    this.points = MathUtils.bezier2([{ x: 0, y: 0 }, control, end], steps);
    this.graphics.clear();
    if (steps > 0) this.stroke();
  }

  private stroke(): void {
    const { graphics, points } = this;
    for (let index = 0; index < points.length - 1; index += 2) this.line(points[index], points[index + 1]);
    const [before, last] = points.slice(-2);
    const back = Math.atan2(before.y - last.y, before.x - last.x);
    for (const side of [HEAD.angle, -HEAD.angle]) {
      this.line(last, MathUtils.to(last.x, last.y, back + side, HEAD.length));
    }
    for (const look of STROKES) {
      Object.assign(graphics, look);
      graphics.stroke();
    }
  }

  private line(from: Vec2, to: Vec2): void {
    this.graphics.moveTo(from.x, from.y);
    this.graphics.lineTo(to.x, to.y);
  }

  restart(): void {
    this.way = 0;
  }

  /** Goes on along the curve, and gives the place beside the node. */
  run(dt: number): Vec2 {
    const { points, view } = this;
    this.way += SPEED * dt;
    const length = lengthOf(points);
    const { x, y } = length > 0 ? placeOn(points, this.way % length) : { x: 0, y: 0 };
    return { x: view.x + x, y: view.y + y };
  }
}

function lengthOf(points: readonly Vec2[]): number {
  return points.slice(1).reduce((sum, point, index) => sum + distance(points[index], point), 0);
}

function distance(from: Vec2, to: Vec2): number {
  return Math.hypot(to.x - from.x, to.y - from.y);
}

function placeOn(points: readonly Vec2[], way: number): Vec2 {
  let left = way;
  for (let index = 1; index < points.length; index++) {
    const [from, to] = [points[index - 1], points[index]];
    const length = distance(from, to);
    if (left <= length) {
      return {
        x: MathUtils.lerp(from.x, to.x, left / length),
        y: MathUtils.lerp(from.y, to.y, left / length),
      };
    }
    left -= length;
  }
  return points[points.length - 1];
}
