import type { NodeData, PartData } from '#engine/Scene/Prefab';

/** Distances from the edges of the parent to those of the node. */
export interface Edges {
  left?: number;
  right?: number;
  top?: number;
  bottom?: number;
}

/** Covers the parent. */
export const EVERY_EDGE = { left: 0, right: 0, top: 0, bottom: 0 } as const;

/** Distances to the parent's edges, or to its centre. */
export interface Distances extends Edges {
  centerX?: number;
  centerY?: number;
}

/** A node while its view is being built. */
export interface ViewNode extends NodeData {
  /** Positions the node relative to its parent's edges, once the parent's size is known. */
  edges?: Distances;
  /** Whether its long lists grow with the window. */
  isTall?: boolean;
  children?: ViewNode[];
}

export type Children = ViewNode | string | number | boolean | null | undefined | Children[];

/**
 * The properties of all elements. A position is given either by `x` and `y`, relative to the parent's anchor (y grows
 * upwards), or by distances to the parent's edges; two opposite distances stretch the node. The code finds the node by
 * its `name`, which decoration does not need. `active` is false for nodes that the code shows later, `color`
 * ("#RRGGBB") tints pictures and colours texts, and `parts` are additional engine components.
 */
export interface BoxProps extends Edges, Partial<Omit<NodeData, 'children'>> {
  scale?: number;
  /**
   * Keeps the node at these distances while the game runs, for elements at the edges of the window. With `inset`, the
   * top begins below the area that is covered by the phone or the host app.
   */
  pin?: Distances & { inset?: boolean };
  /** A clip that starts automatically: "Clip/Motion/pulse". */
  plays?: string;
  children?: Children;
}

/**
 * Creates a node from the properties of an element, with the element's components. Undefined values keep the engine's
 * defaults.
 */
export function makeNode(props: BoxProps, ...ownParts: (PartData | false | undefined)[]): ViewNode {
  const { name = '', left, right, top, bottom, scale, pin, plays, parts = [], children, ...plain } = props;
  const edges = distancesOf({ left, right, top, bottom }, plain, pin);
  const all = [
    ...ownParts,
    pin && { type: 'Alignment', ...pin },
    plays !== undefined && clipPlayer(plays),
    ...parts,
  ]
    .filter(part => !!part)
    .map(given);
  const nodes = nodesOf(children);
  return {
    name,
    ...given({ scaleX: scale, scaleY: scale }),
    ...given(plain),
    ...(Object.keys(edges).length > 0 && { edges }),
    ...(all.length > 0 && { parts: all }),
    ...(nodes.length > 0 && { children: nodes }),
  };
}

function clipPlayer(clip: string): PartData {
  const end = clip.lastIndexOf('/');
  return {
    type: 'ClipPlayer',
    clips: clip.slice(0, end),
    defaultClip: clip.slice(end + 1),
    playOnLoad: true,
  };
}

/** The position of a node: on each axis its own, or that to which it is pinned. */
function distancesOf(own: Edges, { x, y }: BoxProps, pin: Distances = {}): Distances {
  const { left, right, top, bottom } = own;
  const isAcrossGiven = (x ?? left ?? right) !== undefined;
  const isUpwardsGiven = (y ?? top ?? bottom) !== undefined;
  return given({
    ...(isAcrossGiven ? { left, right } : { left: pin.left, right: pin.right, centerX: pin.centerX }),
    ...(isUpwardsGiven ? { top, bottom } : { top: pin.top, bottom: pin.bottom, centerY: pin.centerY }),
  });
}

function given<Values extends object>(values: Values): Values {
  return Object.fromEntries(Object.entries(values).filter(([, value]) => value !== undefined)) as Values;
}

/** The nodes among an element's children, except those left out by a condition. */
function nodesOf(children: Children): ViewNode[] {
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
