import { AbsObject } from '#core/Base/AbsObject';
import { MathUtils } from '#core/Utils/MathUtils';
import type { Vec2 } from '#engine/Math/Vec2';
import { MotionStreak } from '#engine/Motion/MotionStreak';
import { tween } from '#engine/Motion/Tween';
import type { Node } from '#engine/Scene/Node';

/** Seconds until a star arrives, its delay included. */
const TIME = 2;
const GROW_TIME = 0.3;
const STROKE = 20;
/** Straight pieces of a curve. */
const PIECES = 10;

/** A star that flies to the middle of the star chart: the leading one straight, the others in a curve. */
export class StarChartAttackEffect extends AbsObject {
  private readonly trail: MotionStreak | null;
  /** The points that are still ahead. */
  private readonly path: Vec2[];
  /** Pixels a second; 0 when it is there. */
  private speed: number;
  private directionX = 0;
  private directionY = 0;
  /** Left of the current piece. */
  private left = 0;

  constructor(
    private readonly node: Node,
    start: Vec2,
    end: Vec2,
    private readonly scale = 1,
    private delay = 0,
  ) {
    super();
    this.trail = node.children.map(child => child.getComponent(MotionStreak)).find(Boolean) ?? null;
    this.path = delay === 0 ? [start, end] : curve(start, end);
    this.speed = lengthOf(this.path) / (TIME - delay);
    node.scale = 0;
    node.active = false;
    this.next();
  }

  get isComplete(): boolean {
    return this.speed === 0;
  }

  update(dt: number): void {
    if (this.delay > 0) {
      this.delay -= dt;
      return;
    }
    if (!this.node.active) this.appear();
    let step = this.speed * dt;
    if (this.left < step) {
      step -= this.left;
      this.next();
    }
    this.advance(step);
  }

  private appear(): void {
    const { node, trail, scale } = this;
    node.active = true;
    tween(node).to(GROW_TIME, { scale }).start();
    if (!trail) return;
    trail.stroke = 0;
    tween(trail)
      .to(GROW_TIME, { stroke: STROKE * scale })
      .start();
  }

  private advance(step: number): void {
    const { node } = this;
    this.left -= step;
    node.setPosition(node.x + step * this.directionX, node.y + step * this.directionY);
  }

  /** Turns into the next piece of its way. */
  private next(): void {
    const { node, path } = this;
    if (path.length < 2) {
      this.speed = 0;
      return;
    }
    const from = path.shift()!;
    const [to] = path;
    const angle = Math.atan2(to.y - from.y, to.x - from.x);
    node.setPosition(from.x, from.y);
    node.rotation = angle * MathUtils.Rad2Deg;
    this.left = MathUtils.distance2(from.x, from.y, to.x, to.y);
    this.directionX = Math.cos(angle);
    this.directionY = Math.sin(angle);
  }

  protected override onDestroy(): void {
    this.node.destroy();
    super.onDestroy();
  }
}

/** Through a point beside the middle of the way. */
function curve(start: Vec2, end: Vec2): Vec2[] {
  const beside = {
    x: (start.x + end.x) / 2 + MathUtils.randomInt(-1, 1),
    y: (start.y + end.y) / 2 + 10 * MathUtils.randomInt(-30, 30),
  };
  return MathUtils.bezier2([start, beside, end], PIECES);
}

function lengthOf(path: readonly Vec2[]): number {
  let length = 0;
  for (let index = 1; index < path.length; index++) {
    const [from, to] = [path[index - 1], path[index]];
    length += MathUtils.distance2(from.x, from.y, to.x, to.y);
  }
  return length;
}
