import type { BlendMode, Pen } from '../Draw/Pen';
import { type TexturePage, whitePage } from '../Draw/SpriteFrame';
import { Rect } from '../Math/Rect';
import type { Node } from '../Scene/Node';
import { Places, UNCLIPPED } from './Places';

/** Pages that one draw call can show. Every device has 16 texture units, and one holds the places. */
export const PAGE_SLOTS = 15;
/** A corner: x, y, u, v, colour, and a mark made of the parts below. */
export const CORNER_WORDS = 6;
const QUAD_WORDS = 4 * CORNER_WORDS;

/** The parts of a corner's mark: the page's slot in the lowest 4 bits, these, and the row of its place. */
export const Mark = {
  Gray: 1 << 4,
  Add: 1 << 5,
  /** The page holds one byte a pixel, which says how opaque its white is. */
  Opacity: 1 << 6,
  PlaceShift: 8,
} as const;
const BELOW_PLACE = (1 << Mark.PlaceShift) - 1;

/** Quads that are drawn at once. */
export interface DrawCall {
  /** By their slots. */
  readonly pages: TexturePage[];
  readonly firstQuad: number;
  quads: number;
  /** The stencil planes that are looked at, and those that must be set where something is drawn. */
  readonly tested: number;
  readonly wanted: number;
  /** The stencil plane that takes the shape of a mask; 0 for what is seen. */
  readonly plane: number;
}

/** What the masks around a node leave of its picture. */
interface Limits {
  /** The row of the rectangle that it is clipped to. */
  readonly clip: number;
  readonly tested: number;
  readonly wanted: number;
}

/**
 * The renderer's pen: gathers a whole picture as quads in one buffer, in as few draw calls as it can.
 *
 * A single triangle is a quad whose last two corners are one. Grey and blending are marks on the corners, and
 * upright rectangular masks belong to the places of what they clip, so only masks of other shapes, which go
 * through the stencil buffer, and more pages than a call can show begin a new call.
 */
export class Batch implements Pen {
  readonly calls: DrawCall[] = [];
  /** All that the calls show. */
  readonly pages = new Set<TexturePage>();
  readonly places = new Places();
  floats = new Float32Array(1024 * QUAD_WORDS);
  quadCount = 0;

  private words = new Uint32Array(this.floats.buffer);
  private call!: DrawCall;
  /** The slots of the pages in the running call. */
  private readonly slots = new Map<TexturePage, number>();
  private limits: Limits = { clip: UNCLIPPED, tested: 0, wanted: 0 };
  private readonly outerLimits: Limits[] = [];
  private place = 0;
  private flags = 0;

  /** The page of the quad before, and the mark of corners that show it. */
  private lastPage: TexturePage | null = null;
  private mark = 0;

  /** Coordinates on their way into the buffer; as arguments of a large function they would cost an object each. */
  private readonly box = new Float64Array(9);

  begin(): void {
    this.calls.length = 0;
    this.pages.clear();
    this.quadCount = 0;
    this.places.begin();
    this.place = 0;
    this.outerLimits.length = 0;
    this.limits = { clip: UNCLIPPED, tested: 0, wanted: 0 };
    this.openCall();
  }

  end(): void {
    this.places.end();
    this.closeCall();
  }

  enter(node: Node): void {
    this.moveTo(this.places.add(node, this.place, this.limits.clip));
  }

  leave(): void {
    this.moveTo(this.places.parentOf(this.place));
  }

  look(gray: boolean, blend: BlendMode): void {
    const flags = (gray ? Mark.Gray : 0) | (blend === 'add' ? Mark.Add : 0);
    if (flags === this.flags) return;
    this.flags = flags;
    this.lastPage = null;
  }

  quad(
    page: TexturePage,
    x0: number,
    y0: number,
    x1: number,
    y1: number,
    u0: number,
    v0: number,
    u1: number,
    v1: number,
    color: number,
    alpha = 1,
  ): void {
    const { box } = this;
    box[0] = x0;
    box[1] = y0;
    box[2] = x1;
    box[3] = y1;
    box[4] = u0;
    box[5] = v0;
    box[6] = u1;
    box[7] = v1;
    box[8] = alpha;
    this.writeQuad(page, color);
  }

  triangles(
    page: TexturePage,
    xy: ArrayLike<number>,
    uv: ArrayLike<number>,
    indices: ArrayLike<number>,
    color: number | ArrayLike<number>,
    alpha = 1,
  ): void {
    for (let index = 0; index < indices.length; index += 3) {
      const first = indices[index];
      const third = indices[index + 2];
      const paired = indices[index + 3] === first && indices[index + 4] === third;
      const at = this.reserveQuad(page);
      this.corner(at, xy, uv, first, color, alpha);
      this.corner(at + CORNER_WORDS, xy, uv, indices[index + 1], color, alpha);
      this.corner(at + 2 * CORNER_WORDS, xy, uv, third, color, alpha);
      this.corner(at + 3 * CORNER_WORDS, xy, uv, paired ? indices[index + 5] : third, color, alpha);
      if (paired) index += 3;
    }
  }

  pushMask(xy: ArrayLike<number>, indices: ArrayLike<number>, inverted: boolean): void {
    this.outerLimits.push(this.limits);
    const { clip, tested, wanted } = this.limits;
    const inner = !inverted && isBox(xy) && this.places.addClip(this.place, boxOf(xy), clip);
    if (inner) this.limits = { clip: inner, tested, wanted };
    else this.drawShape(xy, indices, inverted);
  }

  popMask(): void {
    const { tested } = this.limits;
    this.limits = this.outerLimits.pop()!;
    if (this.limits.tested !== tested) this.openCall();
  }

  /** Draws a shape into the next free stencil plane, which what follows is tested against. */
  private drawShape(xy: ArrayLike<number>, indices: ArrayLike<number>, inverted: boolean): void {
    const { clip, tested, wanted } = this.limits;
    const plane = tested + 1;
    if (plane > LAST_PLANE) throw new Error('masks are nested too deeply');
    this.openCall(plane);
    this.triangles(whitePage, xy, xy, indices, 0);
    this.limits = { clip, tested: tested | plane, wanted: inverted ? wanted : wanted | plane };
    this.openCall();
  }

  private moveTo(place: number): void {
    this.place = place;
    this.mark = (this.mark & BELOW_PLACE) | (place << Mark.PlaceShift);
  }

  private writeQuad(page: TexturePage, color: number): void {
    const at = this.reserveQuad(page);
    const { floats, words, mark, box } = this;
    const x0 = box[0];
    const y0 = box[1];
    const x1 = box[2];
    const y1 = box[3];
    const tint = ((box[8] * 255 + 0.5) << 24) | color;
    floats[at] = x0;
    floats[at + 1] = y0;
    floats[at + 2] = box[4];
    floats[at + 3] = box[7];
    words[at + 4] = tint;
    words[at + 5] = mark;
    floats[at + 6] = x1;
    floats[at + 7] = y0;
    floats[at + 8] = box[6];
    floats[at + 9] = box[7];
    words[at + 10] = tint;
    words[at + 11] = mark;
    floats[at + 12] = x1;
    floats[at + 13] = y1;
    floats[at + 14] = box[6];
    floats[at + 15] = box[5];
    words[at + 16] = tint;
    words[at + 17] = mark;
    floats[at + 18] = x0;
    floats[at + 19] = y1;
    floats[at + 20] = box[4];
    floats[at + 21] = box[5];
    words[at + 22] = tint;
    words[at + 23] = mark;
  }

  private corner(
    at: number,
    xy: ArrayLike<number>,
    uv: ArrayLike<number>,
    index: number,
    color: number | ArrayLike<number>,
    alpha: number,
  ): void {
    const { floats, words } = this;
    const own = typeof color === 'number' ? color | 0xff000000 : color[index];
    floats[at] = xy[index * 2];
    floats[at + 1] = xy[index * 2 + 1];
    floats[at + 2] = uv[index * 2];
    floats[at + 3] = uv[index * 2 + 1];
    words[at + 4] = (((own >>> 24) * alpha + 0.5) << 24) | (own & 0xffffff);
    words[at + 5] = this.mark;
  }

  /** Makes room for a quad that shows a page; returns where its corners go. */
  private reserveQuad(page: TexturePage): number {
    if (page !== this.lastPage) this.usePage(page);
    const at = this.quadCount * QUAD_WORDS;
    if (at === this.floats.length) this.grow();
    this.quadCount++;
    return at;
  }

  private grow(): void {
    const larger = new Float32Array(this.floats.length * 2);
    larger.set(this.floats);
    this.floats = larger;
    this.words = new Uint32Array(larger.buffer);
  }

  private usePage(page: TexturePage): void {
    let slot = this.slots.get(page);
    if (slot === undefined) {
      if (this.slots.size === PAGE_SLOTS) this.openCall(this.call.plane);
      slot = this.slots.size;
      this.slots.set(page, slot);
      this.call.pages.push(page);
      this.pages.add(page);
    }
    const opacity = holdsOpacity(page) ? Mark.Opacity : 0;
    this.mark = slot | this.flags | opacity | (this.place << Mark.PlaceShift);
    this.lastPage = page;
  }

  private openCall(plane = 0): void {
    this.closeCall();
    const { tested, wanted } = this.limits;
    this.call = { pages: [], firstQuad: this.quadCount, quads: 0, tested, wanted, plane };
    this.calls.push(this.call);
    this.slots.clear();
    this.lastPage = null;
  }

  private closeCall(): void {
    const last = this.calls[this.calls.length - 1];
    if (!last) return;
    last.quads = this.quadCount - last.firstQuad;
    // A shape without triangles still has to clear its plane.
    if (last.quads === 0 && last.plane === 0) this.calls.pop();
  }
}

const LAST_PLANE = 1 << 7;

export function holdsOpacity(page: TexturePage): boolean {
  return page.source instanceof Uint8Array && page.source.length === page.width * page.height;
}

/** Whether four corners, one after the other, are those of an upright rectangle. */
function isBox(xy: ArrayLike<number>): boolean {
  return xy.length === 8 && xy[0] === xy[6] && xy[2] === xy[4] && xy[1] === xy[3] && xy[5] === xy[7];
}

function boxOf(xy: ArrayLike<number>): Rect {
  const x = Math.min(xy[0], xy[2]);
  const y = Math.min(xy[1], xy[5]);
  return new Rect(x, y, Math.abs(xy[2] - xy[0]), Math.abs(xy[5] - xy[1]));
}
