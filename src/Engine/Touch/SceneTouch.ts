import type { Vec2 } from '../Math/Vec2';
import type { Component } from '../Scene/Component';
import type { Node } from '../Scene/Node';

/** The four phases of a touch, which are also the names of the events on the touched nodes. */
export enum TouchType {
  Start = 'touch-start',
  Move = 'touch-move',
  End = 'touch-end',
  Cancel = 'touch-cancel',
}

/** One phase of a finger's way over the scene, as the touched node and its ancestors hear of it. */
export class SceneTouch {
  /** The node that took the touch. */
  target!: Node;
  /** The node whose listeners run now: the target or an ancestor. */
  currentTarget!: Node;
  stopped = false;

  constructor(
    readonly type: TouchType,
    /** Tells the fingers apart. */
    readonly id: number,
    /** In the world, which is the window with its origin at the lower left. */
    readonly location: Vec2,
    readonly startLocation: Vec2,
    /** The movement since the phase before. */
    readonly delta: Vec2,
  ) {}

  /** Keeps the touch from the ancestors of the current node. */
  stopPropagation(): void {
    this.stopped = true;
  }
}

/**
 * A component that watches every touch within its node before the touched node hears of it, and may claim
 * it: whoever had the touch gets a cancel, and the rest of the way belongs to the component alone.
 */
export interface TouchWatcher extends Component {
  /** Returns true to claim the touch. The watcher nearest to the finger is asked first. */
  watchTouch(touch: SceneTouch): boolean;
}

export function isTouchWatcher(component: Component): component is TouchWatcher {
  return 'watchTouch' in component && component.enabled;
}
