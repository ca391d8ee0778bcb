import { Matrix } from '../Math/Matrix';
import type { Node } from '../Scene/Node';
import { Drawable } from './Drawable';
import type { Pen } from './Pen';

/** A component that limits what is seen, and touched, of its node's children. */
export interface Limiting {
  readonly limits: true;
  readonly enabled: boolean;
  /** Gives the pen the shape that limits the children, by `pushMask`. */
  pushMask(pen: Pen): void;
  /** Whether the children are seen at a point of the world. */
  admits(worldX: number, worldY: number): boolean;
}

export function limitOf(node: Node): Limiting | null {
  for (const component of node.components) {
    if ('limits' in component && component.enabled) return component as unknown as Limiting;
  }
  return null;
}

/** The transform of the node that is being drawn on each level of the tree. */
const transforms = [new Matrix()];

/** Draws a node with its subtree, from the lowest to the topmost. */
export function paint(node: Node, pen: Pen): void {
  paintLevel(node, pen, 1, 1);
}

function paintLevel(node: Node, pen: Pen, level: number, parentAlpha: number): void {
  if (!node.active || node.opacity === 0) return;
  if (level === transforms.length) transforms.push(new Matrix());
  const matrix = node.localMatrix(transforms[level]).within(transforms[level - 1]);
  const alpha = (parentAlpha * node.opacity) / 255;
  const { components, children } = node;
  for (let index = 0; index < components.length; index++) {
    const component = components[index];
    if (!(component instanceof Drawable) || !component.enabled) continue;
    pen.look(matrix, alpha, component.gray, component.blend);
    component.draw(pen);
  }
  if (children.length === 0) return;
  const limit = limitOf(node);
  if (limit) {
    pen.look(matrix, 1, false, 'normal');
    limit.pushMask(pen);
  }
  const { drawOrder } = node;
  for (let index = 0; index < drawOrder.length; index++) {
    paintLevel(drawOrder[index], pen, level + 1, alpha);
  }
  if (limit) pen.popMask();
}
