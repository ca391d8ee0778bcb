import type { Node } from '#engine/Scene/Node';
import { Prefab } from '#engine/Scene/Prefab';
import type { ViewNode } from '#view';
import { arrange } from '../resources/kit/arrange';

const noSize = () => ({ width: 0, height: 0 });

/** An element of the view kit as a node of the game, without its pictures. */
export function elementNode(view: ViewNode): Node {
  return new Prefab('', arrange(view, noSize), () => null).instantiate();
}
