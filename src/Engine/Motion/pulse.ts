import type { Node } from '../Scene/Node';
import { stopTweens, tween } from './Tween';

/** Lets a node grow for a moment, so that a change is noticed. The duration is that of each way. */
export function pulse(node: Node, size: number, restScale = 1, duration = 0.1): void {
  stopTweens(node);
  tween(node)
    .to(duration, { scale: size * restScale })
    .to(duration, { scale: restScale })
    .start();
}
