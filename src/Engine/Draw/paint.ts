import type { Component } from '../Scene/Component';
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

export function limitOf({ components }: Node): Limiting | null {
  for (let index = 0; index < components.length; index++) {
    const component = components[index];
    if (component.limits && component.enabled) return component as Component & Limiting;
  }
  return null;
}

/** Draws a node with its subtree, from the lowest to the topmost. */
export function paint(node: Node, pen: Pen): void {
  if (!node.active || node.opacity === 0) return;
  const { components, drawOrder } = node;
  // Many nodes only mark a place.
  if (components.length === 0 && drawOrder.length === 0) return;
  pen.enter(node);
  for (let index = 0; index < components.length; index++) {
    const component = components[index];
    if (!(component instanceof Drawable) || !component.enabled) continue;
    pen.look(component.gray, component.blend);
    component.draw(pen);
  }
  if (drawOrder.length > 0) {
    const limit = limitOf(node);
    limit?.pushMask(pen);
    for (let index = 0; index < drawOrder.length; index++) paint(drawOrder[index], pen);
    if (limit) pen.popMask();
  }
  pen.leave();
}

const IDLE: Pen = {
  enter() {},
  leave() {},
  look() {},
  quad() {},
  triangles() {},
  pushMask() {},
  popMask() {},
};

/**
 * Does everything that drawing a node involves, such as preparing its characters, but draws nothing. What it hides is
 * included, since it may be shown at any time. Its first picture then appears without delay.
 */
export function rehearse(node: Node): void {
  for (const component of node.components) if (component instanceof Drawable) component.draw(IDLE);
  for (const child of node.children) rehearse(child);
}
