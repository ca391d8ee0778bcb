import { type Node, NodeEvent } from '../Scene/Node';
import { withSettings } from '../Scene/withSettings';
import { Arranged } from './arrangement';

type Direction = 'none' | 'horizontal' | 'vertical' | 'grid';
type Align = 'start' | 'center' | 'end';

/**
 * Places its node's active children one after the other, in the order of the children, whenever one of them
 * changes. A disabled layout does so only when asked by `updateLayout`, which suits lists that hide the rows
 * out of sight.
 */
export class Layout extends withSettings(Arranged, {
  direction: 'none' as Direction,
  /** With 'container' the node closes around its children, with 'children' they share its length. */
  resize: 'none' as 'none' | 'container' | 'children',
  paddingLeft: 0,
  paddingRight: 0,
  paddingTop: 0,
  paddingBottom: 0,
  spacingX: 0,
  spacingY: 0,
  /** How many children stand in a row of a grid; 0 for as many as fit. */
  columns: 0,
  /**
   * Where children stand across their row or column (the start is the top or the left), and where a grid stands as a
   * whole: its rows begin below each other. Without it children keep their place across, and a grid begins at the left.
   */
  align: null as Align | null,
  /** Begins at the right, or at the bottom of a column. */
  backward: false,
}) {
  static override readonly type = 'Layout';
  static override readonly fields = {
    direction: 'value',
    resize: 'value',
    paddingLeft: 'value',
    paddingRight: 'value',
    paddingTop: 'value',
    paddingBottom: 'value',
    spacingX: 'value',
    spacingY: 'value',
    columns: 'value',
    align: 'value',
    backward: 'value',
  } as const;

  readonly turn = 'lay out';

  override onAttach(): void {
    for (const child of this.node.children) child.on(NodeEvent.SizeChanged, this.invalidate, this);
    this.node.on(NodeEvent.ChildAdded, this.onChildAdded, this);
    this.node.on(NodeEvent.ChildRemoved, this.onChildRemoved, this);
    this.node.on(NodeEvent.OrderChanged, this.invalidate, this);
    this.node.on(NodeEvent.ActiveChanged, this.invalidate, this);
    this.node.on(NodeEvent.SizeChanged, this.invalidate, this);
  }

  override onDestroy(): void {
    this.node.targetOff(this);
    for (const child of this.node.children) child.targetOff(this);
  }

  /** Places the children now. */
  updateLayout(): void {
    this.arrangeNow();
  }

  /** Whether the children's places along an axis are this layout's affair. */
  places(axis: 'x' | 'y'): boolean {
    if (!this.enabled || this.direction === 'none') return false;
    const along = this.direction === 'vertical' ? 'y' : 'x';
    return this.direction === 'grid' || axis === along || this.align !== null;
  }

  protected arrange(): void {
    const children = this.node.children.filter(child => child.active);
    if (this.direction === 'horizontal') this.arrangeLine(children, X, Y);
    else if (this.direction === 'vertical') this.arrangeLine(children, Y, X);
    else if (this.direction === 'grid') this.arrangeGrid(children);
  }

  private arrangeLine(children: readonly Node[], along: Axis, across: Axis): void {
    const { node } = this;
    const spacing = this[along.spacing];
    const gaps = this[along.before] + this[along.after] + spacing * Math.max(0, children.length - 1);
    if (this.resize === 'children') {
      const share = Math.max(0, (node[along.length] - gaps) / children.length);
      for (const child of children) child[along.length] = share;
    } else if (this.resize === 'container') {
      node[along.length] = gaps + children.reduce((total, child) => total + child[along.length], 0);
    }
    let start = this[this.backward ? along.after : along.before];
    for (const child of children) {
      this.place(child, along, start);
      start += child[along.length] + spacing;
      if (this.align) this.place(child, across, this.startOf(child[across.length], across, this.align));
    }
  }

  private arrangeGrid(children: readonly Node[]): void {
    const { node } = this;
    const rows = this.splitRows(children);
    if (this.resize === 'container') {
      const gaps = this.paddingTop + this.paddingBottom + this.spacingY * Math.max(0, rows.length - 1);
      node.height = gaps + rows.reduce((total, row) => total + row.height, 0);
      if (this.columns > 0) {
        node.width = this.paddingLeft + this.paddingRight + Math.max(0, ...rows.map(row => row.width));
      }
    }
    const start = this.startOf(Math.max(0, ...rows.map(row => row.width)), X, this.align ?? 'start');
    let top = this.paddingTop;
    for (const row of rows) {
      let left = start;
      for (const child of row.children) {
        this.place(child, X, left);
        this.place(child, Y, top);
        left += child.width + this.spacingX;
      }
      top += row.height + this.spacingY;
    }
  }

  private splitRows(children: readonly Node[]): Row[] {
    const room = this.node.width - this.paddingLeft - this.paddingRight;
    const rows: Row[] = [];
    for (const child of children) {
      let row = rows.at(-1);
      const width = row ? row.width + this.spacingX + child.width : child.width;
      const full = this.columns > 0 ? row?.children.length === this.columns : width > room + ROUNDING;
      if (!row || full) {
        row = { children: [], width: child.width, height: 0 };
        rows.push(row);
      } else {
        row.width = width;
      }
      row.children.push(child);
      row.height = Math.max(row.height, child.height);
    }
    return rows;
  }

  /** Where something of a given length begins within the node's paddings. */
  private startOf(length: number, axis: Axis, align: Align): number {
    const room = this.node[axis.length] - this[axis.before] - this[axis.after] - length;
    return this[axis.before] + (align === 'start' ? 0 : align === 'end' ? room : room / 2);
  }

  /** Places a child at a distance from where the axis begins: left or top, or opposite if backward. */
  private place(child: Node, axis: Axis, start: number): void {
    const whole = this.node[axis.length];
    const length = child[axis.length];
    const along = (this.direction === 'vertical' ? Y : X) === axis;
    const mirrored = this.backward && along;
    const fromLow = (axis === Y) === mirrored ? start : whole - start - length;
    child[axis.position] = fromLow - this.node[axis.anchor] * whole + child[axis.anchor] * length;
  }

  private onChildAdded(child: Node): void {
    child.on(NodeEvent.SizeChanged, this.invalidate, this);
    this.invalidate();
  }

  private onChildRemoved(child: Node): void {
    child.off(NodeEvent.SizeChanged, this.invalidate, this);
    this.invalidate();
  }
}

interface Row {
  children: Node[];
  width: number;
  height: number;
}

/** Rows run from the left and columns from the top, while y grows upwards. */
const X = {
  position: 'x',
  length: 'width',
  anchor: 'anchorX',
  before: 'paddingLeft',
  after: 'paddingRight',
  spacing: 'spacingX',
} as const;
const Y = {
  position: 'y',
  length: 'height',
  anchor: 'anchorY',
  before: 'paddingTop',
  after: 'paddingBottom',
  spacing: 'spacingY',
} as const;
type Axis = typeof X | typeof Y;

/** Sums of widths that were meant to fill a row exactly may miss it by a hair. */
const ROUNDING = 0.01;
