import type { ViewNode } from './node.ts';
import { stretch } from './stretch.ts';

/** Returns the size of a picture in design pixels. Throws if there is no recipe for it. */
export type PictureSize = (path: string) => { width: number; height: number };

/** Gives pictures their natural size, and converts distances from the parent's edges to positions. */
export function arrange(view: ViewNode, pictureSize: PictureSize): ViewNode {
  const { edges: _, isTall, ...root } = view;
  takePictureSize(root, pictureSize);
  const arranged = {
    ...root,
    children: root.children?.map(child => arrange(place(child, root, pictureSize), pictureSize)),
  };
  return isTall ? stretch(arranged) : arranged;
}

function takePictureSize(node: ViewNode, pictureSize: PictureSize): void {
  for (const part of node.parts ?? []) {
    if (part.type !== 'Sprite' || typeof part.frame !== 'string') continue;
    const size = pictureSize(part.frame);
    node.width ??= size.width;
    node.height ??= size.height;
  }
}

const ACROSS = { length: 'width', anchor: 'anchorX', position: 'x' } as const;
const UPWARDS = { length: 'height', anchor: 'anchorY', position: 'y' } as const;

function place(node: ViewNode, parent: ViewNode, pictureSize: PictureSize): ViewNode {
  if (!node.edges) return node;
  const { left, right, centerX, top, bottom, centerY } = node.edges;
  const placed = { ...node };
  takePictureSize(placed, pictureSize);
  placeAlong(ACROSS, placed, parent, left, right, centerX);
  placeAlong(UPWARDS, placed, parent, bottom, top, centerY);
  return placed;
}

function placeAlong(
  { length, anchor, position }: typeof ACROSS | typeof UPWARDS,
  node: ViewNode,
  parent: ViewNode,
  fromStart: number | undefined,
  fromEnd: number | undefined,
  fromCenter: number | undefined,
): void {
  if ((fromStart ?? fromEnd ?? fromCenter) === undefined) return;
  const room = parent[length];
  if (room === undefined) {
    throw new Error(`"${node.name}" is placed by the edges of "${parent.name}", which has no ${length}`);
  }
  if (fromStart !== undefined && fromEnd !== undefined) node[length] = room - fromStart - fromEnd;
  // A text without a size of its own grows away from the edge to which it is attached.
  if (node[length] === undefined && fromStart !== undefined) node[anchor] ??= 0;
  if (node[length] === undefined && fromEnd !== undefined) node[anchor] ??= 1;
  const { [length]: own = 0, [anchor]: share = 0.5 } = node;
  const free = room - own;
  const start = fromStart ?? (fromEnd !== undefined ? free - fromEnd : free / 2 + fromCenter!);
  node[position] = start + own * share - room * (parent[anchor] ?? 0.5);
}
