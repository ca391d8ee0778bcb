import type { ViewNode } from './node.ts';

/** Size of a picture in design pixels; throws for one that no recipe draws. */
export type PictureSize = (path: string) => { width: number; height: number };

/** Gives pictures their natural size and turns distances to the parent's edges into positions. */
export function arrange(view: ViewNode, pictureSize: PictureSize): ViewNode {
  const { edges: _, ...root } = view;
  takePictureSize(root, pictureSize);
  return {
    ...root,
    children: root.children?.map(child => arrange(place(child, root, pictureSize), pictureSize)),
  };
}

function takePictureSize(node: ViewNode, pictureSize: PictureSize): void {
  for (const part of node.parts ?? []) {
    if (part.type !== 'Sprite' || typeof part.frame !== 'string') continue;
    const size = pictureSize(part.frame);
    node.width ??= size.width;
    node.height ??= size.height;
  }
}

function place(node: ViewNode, parent: ViewNode, pictureSize: PictureSize): ViewNode {
  if (!node.edges) return node;
  const { left, right, top, bottom } = node.edges;
  const placed = { ...node };
  takePictureSize(placed, pictureSize);

  if (left !== undefined || right !== undefined) {
    const room = needed(parent, 'width', node);
    const origin = -room * (parent.anchorX ?? 0.5);
    if (left !== undefined && right !== undefined) placed.width = room - left - right;
    // A text without a width of its own grows away from the edge it is placed by.
    if (placed.width === undefined) placed.anchorX ??= left !== undefined ? 0 : 1;
    const { width = 0, anchorX = 0.5 } = placed;
    placed.x =
      left !== undefined ? origin + left + width * anchorX : origin + room - right! - width * (1 - anchorX);
  }
  if (top !== undefined || bottom !== undefined) {
    const room = needed(parent, 'height', node);
    const origin = -room * (parent.anchorY ?? 0.5);
    if (top !== undefined && bottom !== undefined) placed.height = room - top - bottom;
    if (placed.height === undefined) placed.anchorY ??= top !== undefined ? 1 : 0;
    const { height = 0, anchorY = 0.5 } = placed;
    placed.y =
      top !== undefined ? origin + room - top - height * (1 - anchorY) : origin + bottom! + height * anchorY;
  }
  return placed;
}

function needed(parent: ViewNode, side: 'width' | 'height', child: ViewNode): number {
  const size = parent[side];
  if (size === undefined) {
    throw new Error(`"${child.name}" is placed by the edges of "${parent.name}", which has no ${side}`);
  }
  return size;
}
