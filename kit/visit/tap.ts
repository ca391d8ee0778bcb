import { engine } from '#engine/Engine';
import { Node } from '#engine/Scene/Node';

/** Taps a node, or a place relative to the centre of the screen. */
export function tap(target: Node | { x: number; y: number }): void {
  const at = target instanceof Node ? centreOf(target) : engine.stage.toWorld(target);
  engine.touch.start(1, at);
  engine.touch.end(1, at);
}

export function centreOf(node: Node) {
  const box = node.worldBox();
  return { x: box.x + box.width / 2, y: box.y + box.height / 2 };
}
