import type { Node } from '#engine/Scene/Node';
import { Prefab } from '#engine/Scene/Prefab';
import type { ViewNode } from '#view';
import { arrange } from '../resources/kit/arrange';

const noSize = () => ({ width: 0, height: 0 });

/** Builds a node of the game from an element of the view kit, without its pictures. */
export function elementNode(view: ViewNode): Node {
  return new Prefab('', arrange(view, noSize), () => null).instantiate();
}
