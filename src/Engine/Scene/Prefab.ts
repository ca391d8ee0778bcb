import type { AssetType } from '../Assets/AssetTypes';
import { Drawable } from '../Draw/Drawable';
import { Color } from '../Math/Color';
import { type Component, type ComponentClass, componentClass, type FieldKind } from './Component';
import { Node } from './Node';

/** A component as views write it: its type and the fields that differ from their defaults. */
export interface PartData {
  type: string;
  enabled?: boolean;
  [field: string]: unknown;
}

/** A node as views write it. */
export interface NodeData {
  name: string;
  active?: boolean;
  x?: number;
  y?: number;
  width?: number;
  height?: number;
  anchorX?: number;
  anchorY?: number;
  scaleX?: number;
  scaleY?: number;
  rotation?: number;
  opacity?: number;
  color?: string;
  zIndex?: number;
  parts?: PartData[];
  children?: NodeData[];
}

/** Finds an asset that was loaded before; null where it failed. */
export type AssetLookup = (type: AssetType, path: string) => unknown;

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
  'zIndex',
] as const;

/** The prepared data of a node: building it takes no more lookups. */
interface Plan {
  name: string;
  place: [key: (typeof PLAIN)[number], value: number][];
  color: Color | null;
  active: boolean;
  parts: { type: ComponentClass; values: Partial<Component> }[];
  children: Plan[];
}

/** A view or model from which any number of equal node trees are made. */
export class Prefab {
  /** Kept from the second use on: most views are built once. */
  private plan: Plan | null = null;
  private isUsed = false;
  /** Whether an asset was missing; it may have been loaded the next time. */
  private isIncomplete = false;

  constructor(
    readonly path: string,
    readonly data: NodeData,
    private readonly assets: AssetLookup,
  ) {}

  instantiate(): Node {
    if (this.plan && !this.isIncomplete) return build(this.plan);
    this.isIncomplete = false;
    const plan = this.prepare(this.data);
    if (this.isUsed) this.plan = plan;
    this.isUsed = true;
    return build(plan);
  }

  private prepare(data: NodeData): Plan {
    return {
      name: data.name,
      place: PLAIN.flatMap(key => (data[key] === undefined ? [] : [[key, data[key]]])),
      color: data.color ? Color.fromHex(data.color) : null,
      active: data.active !== false,
      parts: (data.parts ?? []).map(part => this.preparePart(part)),
      children: (data.children ?? []).map(child => this.prepare(child)),
    };
  }

  private preparePart(part: PartData): Plan['parts'][number] {
    const type = componentClass(part.type);
    const values: Record<string, unknown> = {};
    for (const [field, value] of Object.entries(part)) {
      if (field === 'type') continue;
      values[field] = field === 'enabled' ? value : this.read(type.fields[field], value);
    }
    return { type, values };
  }

  private read(kind: FieldKind, value: unknown): unknown {
    if (value === null || kind === 'value') return value;
    if (kind === 'color') return Color.fromHex(value as string);
    const asset = this.assets(kind, value as string);
    if (!asset) this.isIncomplete = true;
    return asset;
  }
}

function build({ name, place, color, active, parts, children }: Plan): Node {
  const node = new Node(name);
  for (const [key, value] of place) node[key] = value;
  if (color) node.color = color;
  for (const child of children) node.addChild(build(child));
  for (const { type, values } of parts) node.addComponent(type, values);
  if (!active) node.active = false;
  return node;
}

/** The assets that a view's data names, which must be loaded before the view is built. */
export function assetsOf(data: NodeData): { type: AssetType; path: string }[] {
  const found = new Map<string, { type: AssetType; path: string }>();
  const visit = (node: NodeData) => {
    for (const part of node.parts ?? []) {
      const { fields } = componentClass(part.type);
      for (const [field, kind] of Object.entries(fields)) {
        const path = part[field];
        if (kind === 'value' || kind === 'color' || typeof path !== 'string') continue;
        found.set(`${kind} ${path}`, { type: kind, path });
      }
    }
    for (const child of node.children ?? []) visit(child);
  };
  visit(data);
  return [...found.values()];
}

/** A deep copy of a node as it is now, with its components. Listeners and running tweens are not copied. */
export function cloneNode(source: Node): Node {
  const copy = new Node(source.name);
  // Most of it is as every node begins, and setting costs more than looking.
  for (const key of PLAIN) if (copy[key] !== source[key]) copy[key] = source[key];
  if (copy.color !== source.color) copy.color = source.color;
  copy.swallowTouches = source.swallowTouches;
  copy.isGray = source.isGray;
  for (const child of source.children) copy.addChild(cloneNode(child));
  for (const component of source.components) {
    const type = componentClass((component.constructor as typeof Component).type);
    const settings = { ...component.settings };
    const values: Record<string, unknown> = { enabled: component.enabled, settings };
    if (component instanceof Drawable) values['gray'] = component.gray;
    for (const field of Object.keys(type.fields)) {
      if (!(field in settings)) values[field] = component[field as keyof Component];
    }
    copy.addComponent(type, values as Partial<Component>);
  }
  copy.active = source.active;
  return copy;
}
