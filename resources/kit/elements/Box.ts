import { type BoxProps, makeNode, type ViewNode } from '../node.ts';

/** A plain node, to group others or to give the code a name to find. */
export function Box(props: BoxProps): ViewNode {
  return makeNode(props);
}
