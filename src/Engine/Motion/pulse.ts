import type { Node } from '../Scene/Node';
import { stopTweens, tween } from './Tween';

/** Enlarges a node for a moment, so that a change is noticed. The duration is for each way. */
export function pulse(node: Node, size: number, restScale = 1, duration = 0.1): void {
  stopTweens(node);
  tween(node)
    .to(duration, { scale: size * restScale })
    .to(duration, { scale: restScale })
    .start();
}
