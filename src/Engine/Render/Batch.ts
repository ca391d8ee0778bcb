import type { BlendMode, Pen } from '../Draw/Pen';
import { type TexturePage, whitePage } from '../Draw/SpriteFrame';
import type { Matrix } from '../Math/Matrix';
import type { Rect } from '../Math/Rect';

/** Pages that one draw call can show; every WebGL 2 device has as many texture units. */
export const PAGE_SLOTS = 16;
/** Rectangles that one draw call can be clipped to. */
export const CLIP_SLOTS = 32;
/** A corner: x, y, u, v, colour, and a mark made of the places below. */
export const CORNER_WORDS = 6;
const QUAD_WORDS = 4 * CORNER_WORDS;

/** A corner's mark: the page's slot in the lowest 4 bits, these, and the clip's slot from bit 8 on. */
export const Mark = {
  Gray: 1 << 4,
  Add: 1 << 5,
  /** The page holds one byte a pixel, which says how opaque its white is. */
  Opacity: 1 << 6,
  ClipShift: 8,
} as const;

/** Quads that are drawn at once. */
export interface DrawCall {
  /** By their slots. */
  readonly pages: TexturePage[];
  readonly firstQuad: number;
  quads: number;
  /** The number of the first rectangle that its corners are clipped to. */
  readonly firstClip: number;
  /** The stencil planes that are looked at, and those that must be set where something is drawn. */
  readonly tested: number;
  readonly wanted: number;
  /** The stencil plane that takes the shape of a mask; 0 for what is seen. */
  readonly plane: number;
}

/** A rectangle of the world outside which nothing is drawn. */
interface Clip {
  readonly x0: number;
  readonly y0: number;
  readonly x1: number;
  readonly y1: number;
  /** Its number in `clips`; -1 while nothing was drawn in it. */
  index: number;
}

interface Limits {
  readonly clip: Clip;
  readonly tested: number;
  readonly wanted: number;
}

/**
 * The renderer's pen: gathers a whole picture as quads in one buffer, in as few draw calls as it can.
 *
 * A single triangle is a quad whose last two corners are one. Grey, blending and the rectangles of upright
 * masks are marks on the corners, so only masks of other shapes, which go through the stencil buffer, and
 * more pages than a call can show begin a new call.
 */
export class Batch implements Pen {
  readonly calls: DrawCall[] = [];
  /** The left, lower, right and upper edges of the rectangles that corners are clipped to. */
  readonly clips: number[] = [];
  floats = new Float32Array(1024 * QUAD_WORDS);
  quadCount = 0;

  private words = new Uint32Array(this.floats.buffer);
  private call!: DrawCall;
  /** The slots of the pages in the running call. */
  private readonly slots = new Map<TexturePage, number>();
  private limits!: Limits;
  private readonly outerLimits: Limits[] = [];

  /** The page of the quad before, and the mark of its corners as long as nothing else has changed. */
  private lastPage: TexturePage | null = null;
  private mark = 0;

  private readonly box = new Float64Array(9);
  private readonly matrix = new Float64Array(7);
  private flags = 0;

  /** Starts a picture of what lies within the given part of the world. */
  begin(view: Rect): void {
    this.calls.length = 0;
    this.clips.length = 0;
    this.outerLimits.length = 0;
    this.quadCount = 0;
    const clip = { x0: view.x, y0: view.y, x1: view.right, y1: view.top, index: -1 };
    this.limits = { clip, tested: 0, wanted: 0 };
    this.openCall(0, 0);
  }

  end(): void {
    this.closeCall();
  }

  look(matrix: Matrix, alpha: number, gray: boolean, blend: BlendMode): void {
    const own = this.matrix;
    own[0] = matrix.a;
    own[1] = matrix.b;
    own[2] = matrix.c;
    own[3] = matrix.d;
    own[4] = matrix.tx;
    own[5] = matrix.ty;
    own[6] = alpha * 255;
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

  private writeQuad(page: TexturePage, color: number): void {
    const { box, matrix } = this;
    const x0 = box[0];
    const y0 = box[1];
    const x1 = box[2];
    const y1 = box[3];
    const a = matrix[0];
    const b = matrix[1];
    const c = matrix[2];
    const d = matrix[3];
    const tx = matrix[4];
    const ty = matrix[5];
    const left = a * x0 + tx;
    const right = a * x1 + tx;
    const bottom = d * y0 + ty;
    const top = d * y1 + ty;
    if (b === 0 && c === 0 && isOutside(this.limits.clip, left, bottom, right, top)) return;
    const lowX = c * y0;
    const highX = c * y1;
    const leftY = b * x0;
    const rightY = b * x1;
    const at = this.reserveQuad(page);
    const { floats, words, mark } = this;
    const tint = ((matrix[6] * box[8] + 0.5) << 24) | color;
    floats[at] = left + lowX;
    floats[at + 1] = bottom + leftY;
    floats[at + 2] = box[4];
    floats[at + 3] = box[7];
    words[at + 4] = tint;
    words[at + 5] = mark;
    floats[at + 6] = right + lowX;
    floats[at + 7] = bottom + rightY;
    floats[at + 8] = box[6];
    floats[at + 9] = box[7];
    words[at + 10] = tint;
    words[at + 11] = mark;
    floats[at + 12] = right + highX;
    floats[at + 13] = top + rightY;
    floats[at + 14] = box[6];
    floats[at + 15] = box[5];
    words[at + 16] = tint;
    words[at + 17] = mark;
    floats[at + 18] = left + highX;
    floats[at + 19] = top + leftY;
    floats[at + 20] = box[4];
    floats[at + 21] = box[5];
    words[at + 22] = tint;
    words[at + 23] = mark;
  }

  triangles(
    page: TexturePage,
    xy: ArrayLike<number>,
    uv: ArrayLike<number>,
    indices: ArrayLike<number>,
    color: number | ArrayLike<number>,
    alpha = 1,
  ): void {
    const opacity = this.matrix[6] * alpha;
    for (let index = 0; index < indices.length; index += 3) {
      const first = indices[index];
      const third = indices[index + 2];
      const paired = indices[index + 3] === first && indices[index + 4] === third;
      const at = this.reserveQuad(page);
      this.corner(at, xy, uv, first, color, opacity);
      this.corner(at + CORNER_WORDS, xy, uv, indices[index + 1], color, opacity);
      this.corner(at + 2 * CORNER_WORDS, xy, uv, third, color, opacity);
      this.corner(at + 3 * CORNER_WORDS, xy, uv, paired ? indices[index + 5] : third, color, opacity);
      if (paired) index += 3;
    }
  }

  pushMask(xy: ArrayLike<number>, indices: ArrayLike<number>, inverted: boolean): void {
    this.outerLimits.push(this.limits);
    if (!inverted && this.isUpright(xy)) this.narrowTo(xy);
    else this.drawShape(xy, indices, inverted);
  }

  popMask(): void {
    const before = this.limits;
    this.limits = this.outerLimits.pop()!;
    this.lastPage = null;
    if (this.limits.tested !== before.tested) this.openCall(0, this.call.firstClip);
  }

  private isUpright(xy: ArrayLike<number>): boolean {
    if (xy.length !== 8 || this.matrix[1] !== 0 || this.matrix[2] !== 0) return false;
    return xy[0] === xy[6] && xy[2] === xy[4] && xy[1] === xy[3] && xy[5] === xy[7];
  }

  /** Clips to a rectangle given by its corners, within the present one. */
  private narrowTo(xy: ArrayLike<number>): void {
    const [a, , , d, tx, ty] = this.matrix;
    const { clip, tested, wanted } = this.limits;
    const inner: Clip = {
      x0: Math.max(clip.x0, Math.min(a * xy[0], a * xy[2]) + tx),
      y0: Math.max(clip.y0, Math.min(d * xy[1], d * xy[5]) + ty),
      x1: Math.min(clip.x1, Math.max(a * xy[0], a * xy[2]) + tx),
      y1: Math.min(clip.y1, Math.max(d * xy[1], d * xy[5]) + ty),
      index: -1,
    };
    this.limits = { clip: inner, tested, wanted };
    this.lastPage = null;
  }

  /** Draws a shape into the next free stencil plane, which what follows is tested against. */
  private drawShape(xy: ArrayLike<number>, indices: ArrayLike<number>, inverted: boolean): void {
    const { clip, tested, wanted } = this.limits;
    const plane = tested + 1;
    if (plane > LAST_PLANE) throw new Error('masks are nested too deeply');
    this.openCall(plane, this.call.firstClip);
    this.triangles(whitePage, xy, xy, indices, 0);
    this.limits = { clip, tested: tested | plane, wanted: inverted ? wanted : wanted | plane };
    this.openCall(0, this.call.firstClip);
  }

  private corner(
    at: number,
    xy: ArrayLike<number>,
    uv: ArrayLike<number>,
    index: number,
    color: number | ArrayLike<number>,
    opacity: number,
  ): void {
    const { floats, words, matrix } = this;
    const x = xy[index * 2];
    const y = xy[index * 2 + 1];
    floats[at] = matrix[0] * x + matrix[2] * y + matrix[4];
    floats[at + 1] = matrix[1] * x + matrix[3] * y + matrix[5];
    floats[at + 2] = uv[index * 2];
    floats[at + 3] = uv[index * 2 + 1];
    if (typeof color === 'number') {
      words[at + 4] = ((opacity + 0.5) << 24) | color;
    } else {
      const own = color[index];
      words[at + 4] = ((((own >>> 24) * opacity) / 255 + 0.5) << 24) | (own & 0xffffff);
    }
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
    const { clip } = this.limits;
    if (clip.index < this.call.firstClip) this.placeClip(clip);
    if (!this.slots.has(page)) {
      if (this.slots.size === PAGE_SLOTS) this.openCall(this.call.plane, this.call.firstClip);
      this.slots.set(page, this.slots.size);
      this.call.pages.push(page);
    }
    const opacity = holdsOpacity(page) ? Mark.Opacity : 0;
    const clipSlot = clip.index - this.call.firstClip;
    this.mark = this.slots.get(page)! | this.flags | opacity | (clipSlot << Mark.ClipShift);
    this.lastPage = page;
  }

  private placeClip(clip: Clip): void {
    clip.index = this.clips.length / 4;
    if (clip.index - this.call.firstClip === CLIP_SLOTS) this.openCall(this.call.plane, clip.index);
    this.clips.push(clip.x0, clip.y0, clip.x1, clip.y1);
  }

  private openCall(plane: number, firstClip: number): void {
    this.closeCall();
    const { tested, wanted } = this.limits;
    this.call = { pages: [], firstQuad: this.quadCount, quads: 0, firstClip, tested, wanted, plane };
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

function isOutside(clip: Clip, left: number, bottom: number, right: number, top: number): boolean {
  return (
    (left < clip.x0 && right < clip.x0) ||
    (left > clip.x1 && right > clip.x1) ||
    (bottom < clip.y0 && top < clip.y0) ||
    (bottom > clip.y1 && top > clip.y1)
  );
}
