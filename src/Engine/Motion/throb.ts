import type { Node } from '../Scene/Node';
import { tween } from './Tween';

/** Lets a node swell and shrink, once a second, until its tweens are stopped. */
export function throb(node: Node, size: number): void {
  tween(node).to(0.5, { scale: size }).to(0.5, { scale: 1 }).repeat().start();
}
