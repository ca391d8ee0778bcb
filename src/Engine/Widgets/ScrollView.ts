import { type Stepped, stages } from '../Base/Steps';
import type { Vec2 } from '../Math/Vec2';
import { type Node, NodeEvent } from '../Scene/Node';
import { withSettings } from '../Scene/withSettings';
import { type SceneTouch, TouchType, type TouchWatcher } from '../Touch/SceneTouch';
import { Arranged, settle } from './arrangement';

type Axis = 'x' | 'y';

/** A finger moves this far before it scrolls, so that a tap may tremble. */
const SLOP = 16;
/** How much of a finger's way the content follows beyond its ends. */
const STRETCH = 0.4;
/** Per second: how fast gliding content loses speed, and how fast it does beyond its ends. */
const FRICTION = 2.2;
const END_FRICTION = 18;
/** Per second: how fast content returns from beyond its ends. */
const RETURN = 11;
/** Units a second under which the content stands still. */
const REST_SPEED = 12;
/** Units a second from which on a touch stops the content and does nothing else. */
const CATCH_SPEED = 100;
/** The speed at release is that of the last so many seconds. */
const SPEED_WINDOW = 0.1;

interface Finger {
  readonly id: number;
  dragging: boolean;
  /** The touch stopped gliding content, and is no tap for what lies there. */
  readonly caught: boolean;
  /** The way since the last frame. */
  moved: Vec2;
  /** The ways of the latest frames. */
  readonly trail: { x: number; y: number; dt: number }[];
}

/** A scroll to a place, over time. */
interface Flight {
  readonly from: Vec2;
  readonly to: Vec2;
  readonly duration: number;
  elapsed: number;
}

/**
 * Lets a finger move content that is larger than its view. A drag takes the touch away from whatever the
 * finger started on.
 *
 * Content that is shorter than the view stays at the top left. Its own size counts, without its scale.
 */
export class ScrollView
  extends withSettings(Arranged, {
    /** Path of the content, whose parent is the visible area. */
    content: 'view/content',
    horizontal: false,
    vertical: true,
    /** Whether the content glides on after a drag. */
    inertia: true,
    /** Whether the content can be pulled beyond its ends. */
    elastic: true,
  })
  implements TouchWatcher, Stepped
{
  static override readonly type = 'ScrollView';
  static override readonly fields = {
    content: 'value',
    horizontal: 'value',
    vertical: 'value',
    inertia: 'value',
    elastic: 'value',
  } as const;

  /** Emitted by the node with the scroll view: in each frame in which the content moved, and when it has stopped. */
  static readonly Scrolling = 'scroll-view-scrolling';
  static readonly Ended = 'scroll-view-ended';

  readonly turn = 'scroll';

  private body: Node | null = null;
  private finger: Finger | null = null;
  private flight: Flight | null = null;
  private speed: Vec2 = { x: 0, y: 0 };

  override onAttach(): void {
    this.takeContent();
  }

  protected override refresh(setting?: string): void {
    if (setting === 'content') {
      this.leaveContent();
      this.takeContent();
    }
    super.refresh();
  }

  private takeContent(): void {
    this.body = this.node.find(this.content);
    this.body?.on(NodeEvent.SizeChanged, this.invalidate, this);
    this.body?.parent?.on(NodeEvent.SizeChanged, this.invalidate, this);
  }

  override onLive(): void {
    this.invalidate();
  }

  /** Also when it is switched off in the middle of a touch. */
  override onIdle(): void {
    super.onIdle();
    this.finger = null;
    this.halt();
  }

  override onDestroy(): void {
    this.leaveContent();
    stages.motion.remove(this);
  }

  private leaveContent(): void {
    this.body?.targetOff(this);
    this.body?.parent?.targetOff(this);
  }

  // By code

  scrollToTop(seconds = 0): void {
    this.scrollTo('y', 0, seconds);
  }

  scrollToBottom(seconds = 0): void {
    this.scrollTo('y', 1, seconds);
  }

  scrollToLeft(seconds = 0): void {
    this.scrollTo('x', 0, seconds);
  }

  /** 1 is the top, 0 the bottom. */
  scrollToVertical(position: number, seconds = 0): void {
    this.scrollTo('y', 1 - position, seconds);
  }

  /** 0 is the left end, 1 the right one. */
  scrollToHorizontal(position: number, seconds = 0): void {
    this.scrollTo('x', position, seconds);
  }

  /** Ends gliding and scrolling by code where they are. */
  stopScroll(): void {
    this.halt();
    this.invalidate();
  }

  /** Turns the mouse wheel over the view. Answers false when the content cannot move that way. */
  turnWheel(x: number, y: number): boolean {
    if (!this.body || !this.enabled) return false;
    const to = {
      x: this.horizontal ? this.within('x', this.body.x - x) : this.body.x,
      y: this.vertical ? this.within('y', this.body.y + y) : this.body.y,
    };
    if (to.x === this.body.x && to.y === this.body.y) return false;
    this.halt();
    this.moveTo(to.x, to.y);
    return true;
  }

  private scrollTo(axis: Axis, share: number, seconds: number): void {
    if (!this.body) return;
    // The content may have got rows a moment ago.
    settle();
    this.halt();
    const { start, end } = this.ends(axis);
    const to = {
      ...this.body.position,
      [axis]: start + (end - start) * Math.min(1, Math.max(0, share || 0)),
    };
    if (seconds <= 0 || !this.node.live) {
      this.moveTo(to.x, to.y);
      return;
    }
    this.flight = { from: this.body.position, to, duration: seconds, elapsed: 0 };
    stages.motion.add(this);
  }

  // By a finger

  watchTouch(touch: SceneTouch): boolean {
    if (touch.type === TouchType.Start) {
      if (this.finger) return false;
      const caught = Math.hypot(this.speed.x, this.speed.y) > CATCH_SPEED;
      this.finger = { id: touch.id, caught, dragging: false, moved: { x: 0, y: 0 }, trail: [] };
      this.halt();
      return false;
    }
    const { finger } = this;
    if (!finger) return false;
    // A second finger on content that is being dragged is no tap.
    if (finger.id !== touch.id) return finger.dragging;
    if (touch.type === TouchType.Move) return this.follow(finger, touch);
    this.finger = null;
    this.letGo(finger, touch.type === TouchType.End);
    return finger.dragging || finger.caught;
  }

  private follow(finger: Finger, touch: SceneTouch): boolean {
    if (!finger.dragging) {
      if (!finger.caught && !this.isDrag(touch)) return false;
      finger.dragging = true;
      stages.motion.add(this);
    }
    finger.moved.x += touch.delta.x;
    finger.moved.y += touch.delta.y;
    return true;
  }

  private isDrag({ location, startLocation }: SceneTouch): boolean {
    const x = Math.abs(location.x - startLocation.x);
    const y = Math.abs(location.y - startLocation.y);
    if (this.horizontal && this.vertical) return Math.hypot(x, y) > SLOP;
    if (this.horizontal) return x > SLOP && x >= y && this.isWanted('x');
    return this.vertical && y > SLOP && y >= x && this.isWanted('y');
  }

  /** Content that fits into its view leaves the drag to a scroll view around it that has somewhere to go. */
  private isWanted(axis: Axis): boolean {
    if (this.canMove(axis)) return true;
    for (let up = this.node.parent; up; up = up.parent) {
      if (up.getComponent(ScrollView)?.canMove(axis)) return false;
    }
    return true;
  }

  private letGo(finger: Finger, glides: boolean): void {
    if (finger.dragging) {
      // What the code has asked for meanwhile began somewhere else.
      this.flight = null;
      if (glides && this.inertia) {
        const { x, y } = speedOf(finger);
        this.speed = { x: this.horizontal ? x : 0, y: this.vertical ? y : 0 };
      }
      this.drag(finger);
    }
    if (finger.dragging || !this.isInside()) stages.motion.add(this);
  }

  /** Moves the content by the finger's way since the last frame; beyond its ends it follows reluctantly. */
  private drag(finger: Finger): void {
    const { x, y } = this.body!;
    this.moveTo(
      this.horizontal ? this.pull('x', x, finger.moved.x) : x,
      this.vertical ? this.pull('y', y, finger.moved.y) : y,
    );
    finger.moved = { x: 0, y: 0 };
  }

  private pull(axis: Axis, from: number, way: number): number {
    const to = from + way;
    const inside = this.within(axis, to);
    if (to === inside) return to;
    return this.elastic ? from + way * STRETCH : inside;
  }

  // Frame by frame

  step(dt: number): void {
    const { finger, flight } = this;
    if (!this.body || dt <= 0) return;
    if (finger) {
      finger.trail.push({ ...finger.moved, dt });
      while (duration(finger.trail) - finger.trail[0].dt >= SPEED_WINDOW) finger.trail.shift();
      this.drag(finger);
      return;
    }
    if (flight) this.fly(flight, dt);
    else this.moveTo(this.glide('x', this.body.x, dt), this.glide('y', this.body.y, dt));
    if (this.flight || this.speed.x !== 0 || this.speed.y !== 0 || !this.isInside()) return;
    stages.motion.remove(this);
    this.node.emit(ScrollView.Ended, this);
  }

  private fly(flight: Flight, dt: number): void {
    flight.elapsed += dt;
    const share = Math.min(1, flight.elapsed / flight.duration);
    const eased = 1 - (1 - share) ** 2;
    const { from, to } = flight;
    if (share === 1) this.flight = null;
    this.moveTo(from.x + (to.x - from.x) * eased, from.y + (to.y - from.y) * eased);
  }

  /** Where gliding content is after a moment: slower, and on its way back from beyond its ends. */
  private glide(axis: Axis, from: number, dt: number): number {
    const way = this.speed[axis] * dt;
    const inside = this.within(axis, from);
    const beyond = (from - inside) * Math.exp(-RETURN * dt);
    this.speed[axis] *= Math.exp(-(from === inside ? FRICTION : END_FRICTION) * dt);
    if (Math.abs(this.speed[axis]) < REST_SPEED) this.speed[axis] = 0;
    const to = inside + (Math.abs(beyond) < 0.5 ? 0 : beyond) + way;
    if (this.elastic || to === this.within(axis, to)) return to;
    this.speed[axis] = 0;
    return this.within(axis, to);
  }

  /** Brings the content back into its view after a change of sizes. */
  protected arrange(): void {
    if (!this.body || this.finger || this.flight || this.speed.x !== 0 || this.speed.y !== 0) return;
    this.moveTo(this.within('x', this.body.x), this.within('y', this.body.y));
  }

  private halt(): void {
    this.flight = null;
    this.speed = { x: 0, y: 0 };
    stages.motion.remove(this);
  }

  private moveTo(x: number, y: number): void {
    const body = this.body!;
    if (x === body.x && y === body.y) return;
    body.setPosition(x, y);
    this.node.emit(ScrollView.Scrolling, this);
  }

  // Room

  /** The content's coordinate at its start (the top or the left) and at its end. */
  private ends(axis: Axis): { start: number; end: number } {
    const body = this.body!;
    const view = body.parent!;
    if (axis === 'x') {
      const start = body.anchorX * body.width - view.anchorX * view.width;
      return { start, end: start - Math.max(0, body.width - view.width) };
    }
    const start = (1 - view.anchorY) * view.height - (1 - body.anchorY) * body.height;
    return { start, end: start + Math.max(0, body.height - view.height) };
  }

  /** Whether the content is longer than its view and may be moved along an axis. */
  private canMove(axis: Axis): boolean {
    if (!this.body || !this.enabled || !(axis === 'x' ? this.horizontal : this.vertical)) return false;
    const { start, end } = this.ends(axis);
    return start !== end;
  }

  /** The nearest coordinate at which the view is filled; along a fixed axis any is right. */
  private within(axis: Axis, coordinate: number): number {
    if (!(axis === 'x' ? this.horizontal : this.vertical)) return coordinate;
    const { start, end } = this.ends(axis);
    return Math.min(Math.max(start, end), Math.max(Math.min(start, end), coordinate));
  }

  private isInside(): boolean {
    const { x, y } = this.body!;
    return x === this.within('x', x) && y === this.within('y', y);
  }
}

function duration(trail: Finger['trail']): number {
  return trail.reduce((total, part) => total + part.dt, 0);
}

/** Units a second over the latest frames. */
function speedOf({ trail, moved }: Finger): Vec2 {
  const seconds = duration(trail);
  if (seconds === 0) return { x: 0, y: 0 };
  const way = (axis: Axis) => trail.reduce((total, part) => total + part[axis], moved[axis]);
  return { x: way('x') / seconds, y: way('y') / seconds };
}
