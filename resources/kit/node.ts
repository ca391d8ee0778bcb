import type { NodeData, PartData } from '../../src/Engine/Scene/Prefab';

/** Distances from the edges of the parent to those of the node. */
export interface Edges {
  left?: number;
  right?: number;
  top?: number;
  bottom?: number;
}

/** A node while its view is being put together. */
export interface ViewNode extends NodeData {
  /** Places the node by its parent's edges, once the parent's size is known. */
  edges?: Edges;
  children?: ViewNode[];
}

export type Children = ViewNode | string | number | boolean | null | undefined | Children[];

/**
 * What every element takes. A place is given either by `x` and `y`, counted from the parent's anchor (y grows
 * upwards), or by distances to the parent's edges; two opposite distances stretch the node.
 */
export interface BoxProps extends Edges {
  /** The name by which the code finds the node. Decoration needs none. */
  name?: string;
  x?: number;
  y?: number;
  width?: number;
  height?: number;
  anchorX?: number;
  anchorY?: number;
  scale?: number;
  scaleX?: number;
  scaleY?: number;
  rotation?: number;
  opacity?: number;
  /** False for what the code shows later. */
  active?: boolean;
  /** "#RRGGBB"; tints pictures, colours texts. */
  color?: string;
  zIndex?: number;
  /** Keeps these distances to the parent while the game runs, for what stands at the window's edges. */
  pin?: Edges & { centerX?: number; centerY?: number };
  /** Further engine components. */
  parts?: PartData[];
  children?: Children;
}

const PLAIN = [
  'x',
  'y',
  'width',
  'height',
  'anchorX',
  'anchorY',
  'scaleX',
  'scaleY',
  'rotation',
  'opacity',
  'active',
  'color',
  'zIndex',
] as const;

/** Makes a node from an element's properties, with the components that the element stands for. */
export function makeNode(props: BoxProps, ...parts: (PartData | false | undefined)[]): ViewNode {
  const node: ViewNode = { name: props.name ?? '' };
  for (const key of PLAIN) if (props[key] !== undefined) Object.assign(node, { [key]: props[key] });
  if (props.scale !== undefined) {
    node.scaleX ??= props.scale;
    node.scaleY ??= props.scale;
  }
  const { left, right, top, bottom } = props;
  if ([left, right, top, bottom].some(edge => edge !== undefined)) node.edges = { left, right, top, bottom };

  const all = parts.filter(part => !!part);
  if (props.pin) all.push({ type: 'Alignment', ...props.pin });
  all.push(...(props.parts ?? []));
  if (all.length) node.parts = all;

  const children = nodesOf(props.children);
  if (children.length) node.children = children;
  return node;
}

/** The nodes among an element's children; what a condition left out is dropped. */
export function nodesOf(children: Children): ViewNode[] {
  const nodes: ViewNode[] = [];
  for (const child of Array.isArray(children) ? children : [children]) {
    if (Array.isArray(child)) nodes.push(...nodesOf(child));
    else if (child && typeof child === 'object') nodes.push(child);
    else if (typeof child === 'string' || typeof child === 'number') {
      throw new Error(`the text "${child}" stands outside <Text> and <Rich>`);
    }
  }
  return nodes;
}

/** The text among an element's children. */
export function textOf(children: Children): string {
  if (Array.isArray(children)) return children.map(textOf).join('');
  return typeof children === 'string' || typeof children === 'number' ? String(children) : '';
}
