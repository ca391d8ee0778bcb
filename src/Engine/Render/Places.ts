import { picture } from '../Draw/picture';
import { Matrix } from '../Math/Matrix';
import type { Rect } from '../Math/Rect';
import type { Node } from '../Scene/Node';

/**
 * A row says where something stands: a, b, c, d, x, y of its transform, its opacity, and the row of the
 * rectangle that it is clipped to. Such a rectangle's own row begins with its left, lower, right and upper
 * edge in the world.
 */
export const ROW_WORDS = 8;

/** The world itself, and the rectangle that shows all of it. */
const WORLD = 0;
export const UNCLIPPED = 1;

/** A rectangle of a node's space to which the node's children are clipped. */
interface Clip {
  readonly row: number;
  /** The row of the node. */
  readonly place: number;
  readonly box: Rect;
  /** The row of the rectangle around this one. */
  readonly outer: number;
}

/**
 * Where the nodes of a picture stand. The picture's corners stay in their nodes' spaces and name a row of
 * this table, so that nodes can move, turn and fade without being drawn anew.
 */
export class Places {
  table = new Float32Array(1024 * ROW_WORDS);
  count = 0;

  /** The node of each row, null for those of rectangles. */
  private readonly nodes: (Node | null)[] = [];
  private readonly parents: number[] = [];
  private readonly clips: Clip[] = [];
  private readonly local = new Matrix();

  begin(): void {
    this.clips.length = 0;
    this.count = 0;
    this.addRow(null, WORLD);
    this.addRow(null, WORLD);
    this.table.set([1, 0, 0, 1, 0, 0, 1, UNCLIPPED], WORLD * ROW_WORDS);
    this.table.set([-EVERYWHERE, -EVERYWHERE, EVERYWHERE, EVERYWHERE], UNCLIPPED * ROW_WORDS);
  }

  end(): void {
    this.nodes.length = this.count;
    if (picture.movedPlaces.length < this.count) {
      picture.movedPlaces = new Uint8Array(this.table.length / ROW_WORDS);
    }
    picture.movedPlaces.fill(0);
  }

  parentOf(row: number): number {
    return this.parents[row];
  }

  /** Adds a node that stands in the space of another row. */
  add(node: Node, parent: number, clip: number): number {
    const row = this.addRow(node, parent);
    this.table[row * ROW_WORDS + 7] = clip;
    this.place(row, node);
    node.place = row;
    return row;
  }

  /** Adds a rectangle of a node's space. Returns 0 where it does not stand upright in the world. */
  addClip(place: number, box: Rect, outer: number): number {
    if (!this.isUpright(place)) return 0;
    const clip = { row: this.addRow(null, place), place, box, outer };
    this.clips.push(clip);
    this.placeClip(clip);
    return clip.row;
  }

  /** Takes over how the nodes stand that have moved. Returns false where a rectangle was turned. */
  follow(): boolean {
    const { nodes, parents } = this;
    const { movedPlaces } = picture;
    // Left by nodes that were never drawn.
    movedPlaces[WORLD] = 0;
    for (let row = 0; row < nodes.length; row++) {
      // What stands in the space of a moved node has moved with it.
      movedPlaces[row] |= movedPlaces[parents[row]];
      const node = movedPlaces[row] ? nodes[row] : null;
      if (node) this.place(row, node);
    }
    movedPlaces.fill(0);
    for (const clip of this.clips) {
      if (!this.isUpright(clip.place)) return false;
      this.placeClip(clip);
    }
    return true;
  }

  private place(row: number, node: Node): void {
    const { table } = this;
    const { a, b, c, d, tx, ty } = node.localMatrix(this.local);
    const up = this.parents[row] * ROW_WORDS;
    const at = row * ROW_WORDS;
    const upA = table[up];
    const upB = table[up + 1];
    const upC = table[up + 2];
    const upD = table[up + 3];
    table[at] = upA * a + upC * b;
    table[at + 1] = upB * a + upD * b;
    table[at + 2] = upA * c + upC * d;
    table[at + 3] = upB * c + upD * d;
    table[at + 4] = upA * tx + upC * ty + table[up + 4];
    table[at + 5] = upB * tx + upD * ty + table[up + 5];
    table[at + 6] = (table[up + 6] * node.opacity) / 255;
  }

  private isUpright(place: number): boolean {
    return this.table[place * ROW_WORDS + 1] === 0 && this.table[place * ROW_WORDS + 2] === 0;
  }

  private placeClip({ row, place, box, outer }: Clip): void {
    const { table } = this;
    const at = row * ROW_WORDS;
    const from = place * ROW_WORDS;
    const around = outer * ROW_WORDS;
    const x0 = table[from] * box.x + table[from + 4];
    const x1 = table[from] * box.right + table[from + 4];
    const y0 = table[from + 3] * box.y + table[from + 5];
    const y1 = table[from + 3] * box.top + table[from + 5];
    table[at] = Math.max(table[around], Math.min(x0, x1));
    table[at + 1] = Math.max(table[around + 1], Math.min(y0, y1));
    table[at + 2] = Math.min(table[around + 2], Math.max(x0, x1));
    table[at + 3] = Math.min(table[around + 3], Math.max(y0, y1));
  }

  private addRow(node: Node | null, parent: number): number {
    const row = this.count++;
    this.nodes[row] = node;
    this.parents[row] = parent;
    if (this.count * ROW_WORDS > this.table.length) {
      const larger = new Float32Array(this.table.length * 2);
      larger.set(this.table);
      this.table = larger;
    }
    return row;
  }
}

const EVERYWHERE = 1e6;
