import type { Distances, ViewNode } from './node.ts';

/** Lists below this height stay as they are. */
const LONG = 380;

/**
 * Lets the long lists of a view grow on tall phones. They keep the distances to the edges of their parents, which grow
 * as well. Elements above a list stay at the upper edge, the others at the lower one.
 */
export function stretch(parent: ViewNode): ViewNode {
  const { children = [] } = parent;
  const list = children.find(isLong);
  if (!list) return parent;
  return { ...parent, children: children.map(child => pin(child, list, parent)) };
}

function isLong(node: ViewNode): boolean {
  if (hasPart(node, 'ScrollView')) return (node.height ?? 0) >= LONG;
  return !hasPart(node, 'Layout') && (node.children?.some(isLong) ?? false);
}

function pin(node: ViewNode, list: ViewNode, parent: ViewNode): ViewNode {
  const [bottom, top] = reach(node);
  const [listBottom, listTop] = reach(list);
  const [low, high] = ends(parent.height!, parent.anchorY);
  if (isLong(node) || (bottom <= listBottom && top >= listTop)) {
    const held = hold(node, { top: high - top, bottom: bottom - low });
    return hasPart(node, 'ScrollView') ? held : stretch(held);
  }
  const isAbove = bottom + top > listBottom + listTop;
  return hold(node, isAbove ? { top: high - top } : { bottom: bottom - low });
}

/** Elements that are already pinned to the upper edge stay there. */
function hold(node: ViewNode, distances: Distances): ViewNode {
  const { parts = [] } = node;
  const own = parts.find(({ type }) => type === 'Alignment');
  if (own && ['top', 'bottom', 'centerY'].some(edge => edge in own)) return node;
  return {
    ...node,
    parts: [...parts.filter(part => part !== own), { type: 'Alignment', ...own, ...distances }],
  };
}

/** The lower and the upper end of a node, in its parent. */
function reach({ name, y = 0, height, anchorY }: ViewNode): [number, number] {
  if (height === undefined) throw new Error(`"${name}" beside a list that stretches needs a height`);
  const [low, high] = ends(height, anchorY);
  return [y + low, y + high];
}

function ends(height: number, anchor = 0.5): [number, number] {
  return [-height * anchor, height * (1 - anchor)];
}

function hasPart({ parts }: ViewNode, type: string): boolean {
  return parts?.some(part => part.type === type) ?? false;
}
