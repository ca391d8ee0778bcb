import { Matrix } from '../Math/Matrix';
import type { Node } from '../Scene/Node';
import { Drawable } from './Drawable';
import type { Pen } from './Pen';

/** A component that limits what is seen, and touched, of its node's children. */
export interface Limiting {
  readonly limits: true;
  readonly enabled: boolean;
  readonly inverted: boolean;
  /** Draws the shape inside which the children are seen. */
  drawShape(pen: Pen): void;
  /** Whether the shape contains a point of the world; `inverted` is already taken into account. */
  admits(worldX: number, worldY: number): boolean;
}

export function limitOf(node: Node): Limiting | null {
  for (const component of node.components) {
    if ('limits' in component && component.enabled) return component as unknown as Limiting;
  }
  return null;
}

/** Draws a node with its subtree, from the lowest to the topmost. */
export function paint(node: Node, pen: Pen, parent: Matrix = new Matrix(), alpha = 1): void {
  if (!node.active || node.opacity === 0) return;
  const matrix = node.localMatrix().within(parent);
  const ownAlpha = alpha * (node.opacity / 255);
  let limit: Limiting | null = null;
  for (const component of node.components) {
    if (!component.enabled) continue;
    if (component instanceof Drawable) {
      pen.look({ matrix, alpha: ownAlpha, gray: component.gray, blend: component.blend });
      component.draw(pen);
    }
    if ('limits' in component) limit = component as unknown as Limiting;
  }
  if (node.children.length === 0) return;
  if (limit) {
    pen.pushMask(limit.inverted);
    pen.look({ matrix, alpha: 1, gray: false, blend: 'normal' });
    limit.drawShape(pen);
    pen.maskReady();
  }
  for (const child of node.drawOrder) paint(child, pen, matrix, ownAlpha);
  if (limit) pen.popMask();
}
