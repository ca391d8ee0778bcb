import { engine } from '#engine/Engine';
import type { Vec2 } from '#engine/Math/Vec2';
import { Node } from '#engine/Scene/Node';

/** Taps a node, or a place relative to the centre of the screen. */
export function tap(target: Node | { x: number; y: number }): void {
  tapAt(target instanceof Node ? centreOf(target) : engine.stage.toWorld(target));
}

/** Taps a place of the window, at a time of its own if wanted. */
export function tapAt(place: Vec2, time?: number): void {
  engine.touch.start(1, place, time);
  engine.touch.end(1, place, time);
}

export function centreOf(node: Node) {
  const box = node.worldBox();
  return { x: box.x + box.width / 2, y: box.y + box.height / 2 };
}
