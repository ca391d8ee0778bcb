import { type BoxProps, makeNode, type ViewNode } from '../node.ts';

/** A plain node: a place for others, or a name that the code looks for. */
export function Box(props: BoxProps): ViewNode {
  return makeNode(props);
}
