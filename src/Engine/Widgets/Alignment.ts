import { type Node, NodeEvent } from '../Scene/Node';
import { Stage } from '../Scene/Stage';
import { withSettings } from '../Scene/withSettings';
import { Arranged } from './arrangement';
import { Layout } from './Layout';

/**
 * Keeps its node at given distances from its parent's edges or centre. Pinned to two opposite edges, the node
 * is stretched between them. Scales are left out of account, so that a pulsing node stands still.
 */
export class Alignment extends withSettings(Arranged, {
  /** Distances to the parent's edges; null where the node is not pinned. */
  top: null as number | null,
  bottom: null as number | null,
  left: null as number | null,
  right: null as number | null,
  /** Distance of the node's centre from the parent's; null where it is not centred. */
  centerX: null as number | null,
  centerY: null as number | null,
  /** Whether `top` is counted from below what the phone has at the top of the stage. */
  inset: false,
}) {
  static override readonly type = 'Alignment';
  static override readonly fields = {
    top: 'value',
    bottom: 'value',
    left: 'value',
    right: 'value',
    centerX: 'value',
    centerY: 'value',
    inset: 'value',
  } as const;

  readonly turn = 'align';

  /** The parent whose size is watched while the node is live. */
  private host: Node | null = null;
  private hostWidth = 0;
  private hostHeight = 0;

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

    const top = this.top !== null && this.inset ? this.top + Stage.inset : this.top;
    const parentLeft = -parent.anchorX * parent.width;
    const parentBottom = -parent.anchorY * parent.height;
    if (alongX && this.left !== null && this.right !== null) {
      node.width = Math.max(0, parent.width - this.left - this.right);
    }
    if (alongY && this.bottom !== null && top !== null) {
      node.height = Math.max(0, parent.height - this.bottom - top);
    }
    if (alongX) {
      const left = placeOn(parent.width, node.width, this.left, this.right, this.centerX);
      if (left !== null) node.x = parentLeft + left + node.anchorX * node.width;
    }
    if (alongY) {
      const bottom = placeOn(parent.height, node.height, this.bottom, top, this.centerY);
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
