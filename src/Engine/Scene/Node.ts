import { Emitter } from '../Base/Emitter';
import { picture } from '../Draw/picture';
import { Color } from '../Math/Color';
import { Matrix } from '../Math/Matrix';
import type { Rect } from '../Math/Rect';
import type { Vec2 } from '../Math/Vec2';
import type { Component, ComponentClass } from './Component';
import type { NodeEvents } from './NodeEvents';

type AnyClass<T> = abstract new (...args: any[]) => T;

/** The node's own events. Touch events have names of their own. */
export const NodeEvent = {
  SizeChanged: 'size-changed',
  ChildAdded: 'child-added',
  ChildRemoved: 'child-removed',
  OrderChanged: 'order-changed',
  ActiveChanged: 'active-changed',
} as const;

/** Something that moves nodes, but only when their positions are read. */
export interface Guide {
  placeNodes(): void;
}

/**
 * A place in the scene: a box with a position, an order among its siblings, components and children.
 *
 * y grows upwards. Positions are relative to the parent's anchor point; a node's own space has its origin at
 * its anchor point. Detaching a node keeps its listeners, components and state; only `destroy` drops them.
 */
export class Node extends Emitter<NodeEvents> {
  static readonly MIN_Z = -32768;
  static readonly MAX_Z = 32767;

  /** Whether a touch that this node took stops here, or also reaches the nodes beneath. */
  swallowTouches = true;
  /** The renderer's number for the node's position; 0 until the node has been drawn. */
  place = 0;
  /** Marks a node whose picture was switched to grey or back; absent until the first switch. */
  isGray?: boolean;
  /** What moves the node; null if it stays where it was put. */
  guide: Guide | null = null;

  private _parent: Node | null = null;
  private _children: Node[] = [];
  private _components: Component[] = [];
  private _drawOrder: Node[] | null = null;
  private _active = true;
  private _live = false;
  private _destroyed = false;
  private _x = 0;
  private _y = 0;
  private _z = 0;
  private _scaleX = 1;
  private _scaleY = 1;
  private _rotation = 0;
  private _cos = 1;
  private _sin = 0;
  private _width = 0;
  private _height = 0;
  private _anchorX = 0.5;
  private _anchorY = 0.5;
  private _opacity = 255;
  private _color = Color.WHITE;
  private _zIndex = 0;

  constructor(public name = '') {
    super();
  }

  // Tree

  get parent(): Node | null {
    return this._parent;
  }

  set parent(value: Node | null) {
    if (value) value.addChild(this);
    else this.removeFromParent();
  }

  /** All children in the order of their adding. */
  get children(): readonly Node[] {
    return this._children;
  }

  get components(): readonly Component[] {
    return this._components;
  }

  /** The active children from the lowest to the topmost: by `zIndex`, then in the order of their adding. */
  get drawOrder(): readonly Node[] {
    return (this._drawOrder ??= sortedByDepth(this._children.filter(child => child._active)));
  }

  /** Appends a child as the last and topmost one, taking it from its former parent. */
  addChild(child: Node, zIndex?: number): void {
    this.insertChild(child, this._children.length, zIndex);
  }

  insertChild(child: Node, index: number, zIndex = child._zIndex): void {
    for (let node: Node | null = this; node; node = node._parent) {
      if (node === child) throw new Error(`"${child.name}" cannot become a child of its own subtree`);
    }
    child.removeFromParent();
    child._zIndex = clampZ(zIndex);
    child._parent = this;
    this._children.splice(index, 0, child);
    this.childrenChanged();
    child.refreshLive();
    this.emit(NodeEvent.ChildAdded, child);
  }

  /** Detaches the node. It keeps everything and can be attached again. */
  removeFromParent(): void {
    const parent = this._parent;
    if (!parent) return;
    // The last of many children are often the first to leave: shots and sparks.
    parent._children.splice(parent._children.lastIndexOf(this), 1);
    this._parent = null;
    parent.childrenChanged();
    this.refreshLive();
    parent.emit(NodeEvent.ChildRemoved, this);
  }

  get siblingIndex(): number {
    return this._parent ? this._parent._children.indexOf(this) : 0;
  }

  set siblingIndex(value: number) {
    const siblings = this._parent?._children;
    if (!siblings) return;
    siblings.splice(siblings.indexOf(this), 1);
    siblings.splice(value, 0, this);
    this._parent!.childrenChanged();
    this._parent!.emit(NodeEvent.OrderChanged);
  }

  /** The descendant reached by child names separated by "/", taking the first child of each name. */
  find(path: string): Node | null {
    let node: Node | null = this;
    for (const name of path.split('/')) {
      node = node._children.find(child => child.name === name) ?? null;
      if (!node) return null;
    }
    return node;
  }

  isAncestorOf(node: Node): boolean {
    for (let up = node._parent; up; up = up._parent) if (up === this) return true;
    return false;
  }

  /** Destroys the node with its subtree: components end, listeners are dropped. Later calls do nothing. */
  destroy(): void {
    if (this._destroyed) return;
    this._destroyed = true;
    this.removeFromParent();
    for (const child of [...this._children]) child.destroy();
    for (const component of [...this._components]) this.removeComponent(component);
    this.clear();
  }

  get isValid(): boolean {
    return !this._destroyed;
  }

  // Components

  addComponent<T extends Component>(type: ComponentClass<T>, options?: Partial<T>): T {
    const component = new type();
    Object.defineProperty(component, 'node', { value: this });
    this._components.push(component);
    if (options) Object.assign(component, options);
    component.attach();
    if (this._live && component.enabled) component.onLive();
    picture.version++;
    return component;
  }

  getComponent<T extends Component>(type: AnyClass<T>): T | null {
    for (const component of this._components) if (component instanceof type) return component;
    return null;
  }

  removeComponent(component: Component): void {
    const index = this._components.indexOf(component);
    if (index < 0) return;
    if (this._live && component.enabled) component.onIdle();
    this._components.splice(index, 1);
    component.onDestroy();
    picture.version++;
  }

  // Presence

  get active(): boolean {
    return this._active;
  }

  set active(value: boolean) {
    if (value === this._active) return;
    this._active = value;
    if (this._parent) this._parent._drawOrder = null;
    this.refreshLive();
    picture.version++;
    this.emit(NodeEvent.ActiveChanged, value);
    this._parent?.emit(NodeEvent.ActiveChanged, value);
  }

  /** Whether the node stands in the running scene with every ancestor active. */
  get live(): boolean {
    return this._live;
  }

  /** Starts or ends the life of a scene's root. */
  protected setRunning(value: boolean): void {
    this.setLive(value && this._active);
  }

  private refreshLive(): void {
    this.setLive(this._active && (this._parent?._live ?? false));
  }

  private setLive(value: boolean): void {
    if (value === this._live) return;
    this._live = value;
    if (this._components.length > 0) {
      for (const component of [...this._components]) {
        if (!component.enabled) continue;
        if (value) component.onLive();
        else component.onIdle();
      }
    }
    // A component may have moved or hidden children, or this node itself, meanwhile.
    if (this._children.length > 0) for (const child of [...this._children]) child.refreshLive();
  }

  // Place and look

  get x(): number {
    this.guide?.placeNodes();
    return this._x;
  }

  set x(value: number) {
    this._x = value;
    this.moved();
  }

  get y(): number {
    this.guide?.placeNodes();
    return this._y;
  }

  set y(value: number) {
    this._y = value;
    this.moved();
  }

  /** Depth kept for game rules; it moves nothing on the screen. */
  get z(): number {
    return this._z;
  }

  set z(value: number) {
    this._z = value;
  }

  get position(): Vec2 {
    return { x: this.x, y: this.y };
  }

  set position(value: Vec2) {
    this.setPosition(value.x, value.y);
  }

  setPosition(x: number, y: number): void {
    this._x = x;
    this._y = y;
    this.moved();
  }

  get scaleX(): number {
    return this._scaleX;
  }

  set scaleX(value: number) {
    this._scaleX = value;
    this.moved();
  }

  get scaleY(): number {
    return this._scaleY;
  }

  set scaleY(value: number) {
    this._scaleY = value;
    this.moved();
  }

  /** Both scales at once; reads the horizontal one. */
  get scale(): number {
    return this._scaleX;
  }

  set scale(value: number) {
    this._scaleX = value;
    this._scaleY = value;
    this.moved();
  }

  /** Degrees, counter-clockwise. */
  get rotation(): number {
    return this._rotation;
  }

  set rotation(value: number) {
    this._rotation = value;
    this._cos = Math.cos((value * Math.PI) / 180);
    this._sin = Math.sin((value * Math.PI) / 180);
    this.moved();
  }

  get width(): number {
    return this._width;
  }

  set width(value: number) {
    this.setSize(value, this._height);
  }

  get height(): number {
    return this._height;
  }

  set height(value: number) {
    this.setSize(this._width, value);
  }

  setSize(width: number, height: number): void {
    if (width === this._width && height === this._height) return;
    this._width = width;
    this._height = height;
    picture.version++;
    this.emit(NodeEvent.SizeChanged);
  }

  get anchorX(): number {
    return this._anchorX;
  }

  set anchorX(value: number) {
    this._anchorX = value;
    picture.version++;
  }

  get anchorY(): number {
    return this._anchorY;
  }

  set anchorY(value: number) {
    this._anchorY = value;
    picture.version++;
  }

  /** 0 to 255, handed down to the subtree; values outside are clamped. */
  get opacity(): number {
    return this._opacity;
  }

  set opacity(value: number) {
    const before = this._opacity;
    this._opacity = Math.min(255, Math.max(0, value));
    // Nothing is drawn of a node that cannot be seen.
    if (before === 0 || this._opacity === 0) picture.version++;
    else this.moved();
  }

  /** The tint of the node's own picture. Children keep theirs. */
  get color(): Color {
    return this._color;
  }

  set color(value: Color) {
    this._color = value;
    picture.version++;
  }

  get zIndex(): number {
    return this._zIndex;
  }

  set zIndex(value: number) {
    const next = clampZ(value);
    if (next === this._zIndex) return;
    this._zIndex = next;
    this._parent?.childrenChanged();
  }

  // Spaces

  /** The transform from the node's own space to its parent's. */
  localMatrix(out = new Matrix()): Matrix {
    this.guide?.placeNodes();
    out.a = this._cos * this._scaleX;
    out.b = this._sin * this._scaleX;
    out.c = -this._sin * this._scaleY;
    out.d = this._cos * this._scaleY;
    out.tx = this._x;
    out.ty = this._y;
    return out;
  }

  /** The transform from the node's own space to the world's, as the tree stands now. */
  worldMatrix(out = new Matrix()): Matrix {
    this.localMatrix(out);
    for (let up = this._parent; up; up = up._parent) out.within(up.localMatrix(scratch));
    return out;
  }

  /** Converts a point of the node's own space (relative to its anchor) to the world. */
  toWorld(point: Vec2 = ORIGIN): Vec2 {
    return this.worldMatrix().apply(point.x, point.y);
  }

  /** Converts a point of the world to the node's own space (relative to its anchor). */
  toLocal(point: Vec2): Vec2 {
    return this.worldMatrix().applyInverse(point.x, point.y);
  }

  /** The node's box in its parent's space. */
  boundingBox(): Rect {
    return this.boxIn(this.localMatrix());
  }

  /** The node's own box in the world, whether it is visible or not. */
  worldBox(): Rect {
    return this.boxIn(this.worldMatrix());
  }

  /** The box in the world around the node and all its active descendants. */
  fullWorldBox(): Rect {
    let box = this.worldBox();
    for (const child of this._children) if (child._active) box = box.union(child.fullWorldBox());
    return box;
  }

  /** Whether a point of the world lies within the node's box, turned and scaled as it is. */
  hitTest(point: Vec2): boolean {
    const local = this.toLocal(point);
    const x = local.x + this._anchorX * this._width;
    const y = local.y + this._anchorY * this._height;
    return x >= 0 && y >= 0 && x <= this._width && y <= this._height;
  }

  private boxIn(matrix: Matrix): Rect {
    return matrix.bounds(
      -this._anchorX * this._width,
      -this._anchorY * this._height,
      this._width,
      this._height,
    );
  }

  private moved(): void {
    picture.hasMoved = true;
    picture.movedPlaces[this.place] = 1;
  }

  private childrenChanged(): void {
    this._drawOrder = null;
    picture.version++;
  }
}

// Browsers lay out a class anew whenever one of its numbers first has a fraction. After a few times they read all nodes
// slowly, so each number has its first fraction here, before there is a scene.
Object.assign(new Node(), {
  x: 0.5,
  y: 0.5,
  z: 0.5,
  scale: 0.5,
  rotation: 0.5,
  width: 0.5,
  height: 0.5,
  opacity: 0.5,
  zIndex: 0.5,
});

const ORIGIN: Vec2 = { x: 0, y: 0 };
const scratch = new Matrix();

function sortedByDepth(nodes: Node[]): Node[] {
  return nodes.some(({ zIndex }) => zIndex !== 0) ? nodes.sort((a, b) => a.zIndex - b.zIndex) : nodes;
}

function clampZ(value: number): number {
  return Math.min(Node.MAX_Z, Math.max(Node.MIN_Z, value));
}
