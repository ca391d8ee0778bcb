import { device } from '../Device/Device';
import { limitOf } from '../Draw/paint';
import type { Vec2 } from '../Math/Vec2';
import type { Node } from '../Scene/Node';
import { isTouchWatcher, SceneTouch, TouchType, type TouchWatcher } from './SceneTouch';

/** A finger on the screen: who took it and where it was last. */
interface Finger {
  start: Vec2;
  last: Vec2;
  targets: Node[];
  watchers: TouchWatcher[];
  claimedBy: TouchWatcher | null;
  /** Which one it is of a quick series of taps. Nobody hears of the second one, unless it moves away. */
  turn: number;
}

/** The end of a tap. */
interface Tap {
  place: Vec2;
  time: number;
  /** Whether it has bought, opened or closed something. */
  isDeed: boolean;
  /** Which one it was of a quick series, which begins with a tap that has done so. */
  turn: number;
}

const PHASES = Object.values(TouchType);

/** Two taps within so many milliseconds and units are a double tap. */
const DOUBLE_TAP = { time: 400, reach: 50 };

/**
 * Brings touches to the nodes under the finger.
 *
 * The topmost listening node takes the touch, then its ancestors hear of it until one stops it. Nodes
 * beneath get the touch too when the taker, after its start handlers have run, lets touches through. Later
 * phases go to the takers wherever the finger is; an end outside the taker is a cancel.
 */
export class TouchDispatcher {
  private readonly fingers = new Map<number, Finger>();
  private lastTap: Tap | null = null;
  /** Whether the last tap is being handled. */
  private isEnding = false;

  constructor(private readonly root: Node) {}

  start(id: number, location: Vec2, time = device.nature.now()): void {
    if (this.fingers.has(id)) this.cancel(id);
    const { lastTap } = this;
    const isNext =
      lastTap !== null && (lastTap.isDeed || lastTap.turn > 1) && follows(lastTap, location, time);
    const finger: Finger = {
      start: location,
      last: location,
      targets: [],
      watchers: [],
      claimedBy: null,
      turn: isNext ? lastTap.turn + 1 : 1,
    };
    this.fingers.set(id, finger);
    // The second half of a double tap reaches nobody: some nodes act on a start or a cancel already.
    if (finger.turn !== 2) this.press(id, finger);
  }

  /** Looks for nodes that take a finger, where it has started. */
  private press(id: number, finger: Finger): void {
    const location = finger.start;
    const touch = () => new SceneTouch(TouchType.Start, id, location, location, { x: 0, y: 0 });
    const heard = new Set<Node>();
    // The nodes are found before any handler runs: a handler may close the view that it belongs to.
    for (const node of this.nodesUnder(location)) {
      if (!node.isValid || finger.targets.some(target => node.isAncestorOf(target))) continue;
      finger.targets.push(node);
      for (let up: Node | null = node; up; up = up.parent) {
        for (const component of up.components) {
          if (!isTouchWatcher(component) || finger.watchers.includes(component)) continue;
          finger.watchers.push(component);
          component.watchTouch(touch());
        }
      }
      deliver([node], touch, heard);
      if (node.swallowTouches || !this.fingers.has(id)) break;
    }
  }

  move(id: number, location: Vec2): void {
    const finger = this.fingers.get(id);
    if (finger?.turn === 2) {
      if (isNear(finger.start, location)) return;
      // Whoever swipes, or drags something, has not tapped twice.
      finger.turn = 1;
      this.press(id, finger);
    }
    this.next(TouchType.Move, id, location);
  }

  end(id: number, location: Vec2, time = device.nature.now()): void {
    const finger = this.fingers.get(id);
    if (!finger) return;
    this.lastTap = { place: location, time, isDeed: false, turn: finger.turn };
    this.isEnding = true;
    this.next(TouchType.End, id, location);
    this.isEnding = false;
  }

  cancel(id: number): void {
    const finger = this.fingers.get(id);
    if (finger) this.next(TouchType.Cancel, id, finger.last);
  }

  /**
   * Called when a tap buys, opens or closes something. The second half of a double tap is then ignored: it would buy
   * once more, or press what has appeared under the finger meanwhile. Players who go on tapping mean it.
   */
  ignoreSecondTap(): void {
    if (this.isEnding) this.lastTap!.isDeed = true;
  }

  /** The listening nodes under a point, the topmost first. */
  nodesUnder(location: Vec2): Node[] {
    const found: Node[] = [];
    collect(this.root, location, found);
    return found;
  }

  private next(type: TouchType, id: number, location: Vec2): void {
    const finger = this.fingers.get(id);
    if (!finger) return;
    const delta = { x: location.x - finger.last.x, y: location.y - finger.last.y };
    finger.last = location;
    const phase = (kind: TouchType) => () => new SceneTouch(kind, id, location, finger.start, delta);
    if (type === TouchType.End || type === TouchType.Cancel) this.fingers.delete(id);

    if (finger.claimedBy) {
      finger.claimedBy.watchTouch(phase(type)());
      return;
    }
    for (const watcher of finger.watchers) {
      if (!watcher.enabled || !watcher.watchTouch(phase(type)())) continue;
      finger.claimedBy = watcher;
      for (const other of finger.watchers) if (other !== watcher) other.watchTouch(phase(TouchType.Cancel)());
      deliver(finger.targets, phase(TouchType.Cancel));
      finger.targets = [];
      return;
    }
    if (type !== TouchType.End) {
      deliver(finger.targets, phase(type));
      return;
    }
    const inside = finger.targets.filter(node => node.live && node.hitTest(location));
    const outside = finger.targets.filter(node => !inside.includes(node));
    deliver(inside, phase(TouchType.End));
    deliver(outside, phase(TouchType.Cancel));
  }
}

function follows(tap: Tap, place: Vec2, time: number): boolean {
  return Math.abs(time - tap.time) < DOUBLE_TAP.time && isNear(tap.place, place);
}

function isNear(a: Vec2, b: Vec2): boolean {
  return Math.hypot(a.x - b.x, a.y - b.y) < DOUBLE_TAP.reach;
}

/** Each node hears of one phase once, also where the ways up from two takers meet. */
function deliver(targets: readonly Node[], makeTouch: () => SceneTouch, heard = new Set<Node>()): void {
  for (const target of targets) {
    const touch = makeTouch();
    touch.target = target;
    // The way up is taken before the handlers run: one of them may detach the target.
    const way: Node[] = [];
    for (let up: Node | null = target; up; up = up.parent) way.push(up);
    for (const node of way) {
      if (heard.has(node)) continue;
      heard.add(node);
      touch.currentTarget = node;
      node.emit(touch.type, touch);
      if (touch.stopped) break;
    }
  }
}

function takesTouches(node: Node): boolean {
  return PHASES.some(type => node.hasListener(type)) || node.components.some(isTouchWatcher);
}

/** Gathers the touchable nodes under a point, the topmost first. */
function collect(node: Node, location: Vec2, found: Node[]): void {
  if (!node.active) return;
  const limit = limitOf(node);
  if (!limit || limit.admits(location.x, location.y)) {
    for (let index = node.drawOrder.length - 1; index >= 0; index--) {
      collect(node.drawOrder[index], location, found);
    }
  }
  if (takesTouches(node) && node.hitTest(location)) found.push(node);
}
