import { type Node, NodeEvent } from '../Scene/Node';
import { Arranged } from './arrangement';
import { Layout } from './Layout';

/**
 * Keeps its node at given distances from its parent's edges or centre. Pinned to two opposite edges, the node
 * is stretched between them. Scales are left out of account, so that a pulsing node stands still.
 */
export class Alignment extends Arranged {
  static override readonly type = 'Alignment';
  static override readonly fields = {
    top: 'value',
    bottom: 'value',
    left: 'value',
    right: 'value',
    centerX: 'value',
    centerY: 'value',
  } as const;

  readonly turn = 'align';

  private _top: number | null = null;
  private _bottom: number | null = null;
  private _left: number | null = null;
  private _right: number | null = null;
  private _centerX: number | null = null;
  private _centerY: number | null = null;
  /** The parent whose size is watched while the node is live. */
  private host: Node | null = null;
  private hostWidth = 0;
  private hostHeight = 0;

  /** Distances to the parent's edges; null where the node is not pinned. */
  get top(): number | null {
    return this._top;
  }

  set top(value: number | null) {
    this._top = value;
    this.invalidate();
  }

  get bottom(): number | null {
    return this._bottom;
  }

  set bottom(value: number | null) {
    this._bottom = value;
    this.invalidate();
  }

  get left(): number | null {
    return this._left;
  }

  set left(value: number | null) {
    this._left = value;
    this.invalidate();
  }

  get right(): number | null {
    return this._right;
  }

  set right(value: number | null) {
    this._right = value;
    this.invalidate();
  }

  /** Distance of the node's centre from the parent's; null where it is not centred. */
  get centerX(): number | null {
    return this._centerX;
  }

  set centerX(value: number | null) {
    this._centerX = value;
    this.invalidate();
  }

  get centerY(): number | null {
    return this._centerY;
  }

  set centerY(value: number | null) {
    this._centerY = value;
    this.invalidate();
  }

  override onAttach(): void {
    this.node.on(NodeEvent.SizeChanged, this.invalidate, this);
  }

  override onLive(): void {
    this.host = this.node.parent;
    this.host?.on(NodeEvent.SizeChanged, this.invalidate, this);
    if (this.host?.width !== this.hostWidth || this.host.height !== this.hostHeight) this.invalidate();
    super.onLive();
  }

  override onIdle(): void {
    this.host?.off(NodeEvent.SizeChanged, this.invalidate, this);
    this.host = null;
    super.onIdle();
  }

  override onDestroy(): void {
    this.node.off(NodeEvent.SizeChanged, this.invalidate, this);
  }

  /** Places the node now. */
  updateAlignment(): void {
    this.arrangeNow();
  }

  protected arrange(): void {
    const { node } = this;
    const { parent } = node;
    if (!parent) return;
    this.hostWidth = parent.width;
    this.hostHeight = parent.height;
    // What a layout places itself is not pulled elsewhere.
    const layout = parent.getComponent(Layout);
    const alongX = !layout?.places('x');
    const alongY = !layout?.places('y');

    const parentLeft = -parent.anchorX * parent.width;
    const parentBottom = -parent.anchorY * parent.height;
    if (alongX && this._left !== null && this._right !== null) {
      node.width = Math.max(0, parent.width - this._left - this._right);
    }
    if (alongY && this._bottom !== null && this._top !== null) {
      node.height = Math.max(0, parent.height - this._bottom - this._top);
    }
    if (alongX) {
      const left = placeOn(parent.width, node.width, this._left, this._right, this._centerX);
      if (left !== null) node.x = parentLeft + left + node.anchorX * node.width;
    }
    if (alongY) {
      const bottom = placeOn(parent.height, node.height, this._bottom, this._top, this._centerY);
      if (bottom !== null) node.y = parentBottom + bottom + node.anchorY * node.height;
    }
  }
}

/** Where a length begins within a longer one; null where nothing holds it. */
function placeOn(
  whole: number,
  length: number,
  fromStart: number | null,
  fromEnd: number | null,
  fromCenter: number | null,
): number | null {
  if (fromStart !== null) return fromStart;
  if (fromEnd !== null) return whole - fromEnd - length;
  if (fromCenter !== null) return (whole - length) / 2 + fromCenter;
  return null;
}
