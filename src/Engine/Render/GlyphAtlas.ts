import { picture } from '../Draw/picture';
import { createPage, type TexturePage } from '../Draw/SpriteFrame';
import { ASCENT, advanceOf, DESCENT } from '../Text/font';
import type { Glyph, GlyphSource, GlyphStyle } from '../Text/Glyphs';
import { canvasFont, FontLoader } from './fonts';

const PAGE_SIZE = 1024;
const MAX_PAGES = 6;
/** Empty pixels around each character, so that none shows its neighbour. */
const GAP = 1;
/** Characters are drawn in sizes that lie this far apart, and shrunk to what is wanted. */
const SIZE_STEP = 1.18;
const SMALLEST = 12;
const LARGEST = 160;

/** A page that fills row by row. */
interface Sheet {
  page: TexturePage;
  pixels: Uint8Array;
  x: number;
  y: number;
  rowHeight: number;
}

/** Characters of one look, in pixels. */
interface GlyphSet extends GlyphStyle {
  readonly outline: number;
  readonly glyphs: Map<string, Glyph | null>;
}

/**
 * Draws characters into shared pages when they are first asked for, in the resolution of the screen. Pages hold
 * one byte a pixel; texts of every colour share them.
 */
export class GlyphAtlas implements GlyphSource {
  private sheets: Sheet[] = [];
  /** The characters that were drawn, by what their pictures depend on. */
  private readonly sets = new Map<string, GlyphSet>();
  /** The characters that were asked for last, and for which style: the next one is mostly among them. */
  private last: { style: GlyphStyle; outline: number; set: GlyphSet } | null = null;
  private readonly context = createContext();
  /** What was drawn while its part of the font was on the way is drawn again. */
  private readonly fonts = new FontLoader(characters => this.forget(characters));
  /** Pixels for each design pixel. */
  private resolution = 1;

  /** Draws everything anew when the screen's resolution changes. */
  setResolution(value: number): void {
    if (value === this.resolution) return;
    this.resolution = value;
    this.reset();
  }

  glyph(character: string, style: GlyphStyle, outline: number): Glyph | null {
    let { last } = this;
    if (!last || last.outline !== outline || !isSameStyle(last.style, style)) {
      last = { style, outline, set: this.setFor(style, outline) };
      this.last = last;
    }
    const { set } = last;
    let glyph = set.glyphs.get(character);
    if (glyph === undefined) {
      glyph = this.draw(character, set);
      set.glyphs.set(character, glyph);
    }
    return glyph;
  }

  private setFor({ size, bold, italic }: GlyphStyle, outline: number): GlyphSet {
    const pixels = stepFor(size * this.resolution);
    const line = Math.round((2 * outline * pixels) / size) / 2;
    const key = `${pixels}/${line}${bold ? 'b' : ''}${italic ? 'i' : ''}`;
    let set = this.sets.get(key);
    if (!set) {
      set = { size: pixels, outline: line, bold, italic, glyphs: new Map() };
      this.sets.set(key, set);
    }
    return set;
  }

  /** What is still shown asks for them again. */
  private forget(characters: readonly string[]): void {
    for (const { glyphs } of this.sets.values()) for (const character of characters) glyphs.delete(character);
    picture.version++;
  }

  /** Forgets all characters. */
  private reset(): void {
    this.sets.clear();
    this.last = null;
    this.sheets = [];
    picture.version++;
  }

  private draw(character: string, { size, outline, bold, italic }: GlyphSet): Glyph | null {
    if (!character.trim()) return null;
    this.fonts.want(character, bold);
    const { context } = this;
    context.font = canvasFont({ size, bold, italic });
    const box = context.measureText(character);
    // What the font lacks comes from another one, and is fitted into its place.
    const place = advanceOf(character, bold) * size;
    const fit = box.width > place * 1.05 ? place / box.width : 1;
    const left = Math.floor(-box.actualBoundingBoxLeft * fit - outline) - GAP;
    const right = Math.ceil(box.actualBoundingBoxRight * fit + outline) + GAP;
    const top = Math.ceil(Math.min(box.actualBoundingBoxAscent * fit, ASCENT * size * 1.2) + outline) + GAP;
    const bottom =
      Math.floor(-Math.min(box.actualBoundingBoxDescent * fit, DESCENT * size * 3) - outline) - GAP;
    const width = right - left;
    const height = top - bottom;
    if (width <= 2 * GAP || height <= 2 * GAP) return null;

    context.clearRect(0, 0, width, height);
    context.setTransform(fit, 0, 0, fit, -left, top);
    if (outline > 0) {
      context.lineWidth = (2 * outline) / fit;
      context.strokeText(character, 0, 0);
    }
    context.fillText(character, 0, 0);
    context.setTransform(1, 0, 0, 1, 0, 0);
    const { page, x, y } = this.store(context.getImageData(0, 0, width, height));
    return {
      page,
      u0: x / PAGE_SIZE,
      v0: y / PAGE_SIZE,
      u1: (x + width) / PAGE_SIZE,
      v1: (y + height) / PAGE_SIZE,
      left: left / size,
      right: right / size,
      bottom: bottom / size,
      top: top / size,
    };
  }

  private store({ width, height, data }: ImageData): { page: TexturePage; x: number; y: number } {
    const sheet = this.sheetFor(width, height);
    const { x, y, pixels, page } = sheet;
    for (let row = 0; row < height; row++) {
      const to = (y + row) * PAGE_SIZE + x;
      const from = row * width;
      for (let column = 0; column < width; column++)
        pixels[to + column] = strength(data, (from + column) * 4);
    }
    sheet.x += width;
    sheet.rowHeight = Math.max(sheet.rowHeight, height);
    page.version++;
    return { page, x, y };
  }

  private sheetFor(width: number, height: number): Sheet {
    const last = this.sheets.at(-1);
    if (last && last.x + width > PAGE_SIZE) {
      last.x = 0;
      last.y += last.rowHeight;
      last.rowHeight = 0;
    }
    if (last && last.y + height <= PAGE_SIZE) return last;
    // Full: what is still shown asks again, in the order in which it is drawn.
    if (this.sheets.length === MAX_PAGES) this.reset();
    const pixels = new Uint8Array(PAGE_SIZE * PAGE_SIZE);
    const sheet = { page: createPage(PAGE_SIZE, PAGE_SIZE, pixels), pixels, x: 0, y: 0, rowHeight: 0 };
    this.sheets.push(sheet);
    return sheet;
  }
}

function isSameStyle(one: GlyphStyle, other: GlyphStyle): boolean {
  return one.size === other.size && one.bold === other.bold && one.italic === other.italic;
}

/** How much of a pixel is seen. Dark parts of an emoji, which comes in colours, are seen less. */
function strength(pixels: Uint8ClampedArray, at: number): number {
  const light = 0.3 * pixels[at] + 0.59 * pixels[at + 1] + 0.11 * pixels[at + 2];
  return Math.round((light * pixels[at + 3]) / 255);
}

function stepFor(size: number): number {
  const steps = Math.ceil(Math.log(Math.max(size, SMALLEST) / SMALLEST) / Math.log(SIZE_STEP) - 0.01);
  return Math.min(LARGEST, Math.round(SMALLEST * SIZE_STEP ** steps));
}

function createContext(): CanvasRenderingContext2D {
  const canvas = document.createElement('canvas');
  canvas.width = canvas.height = LARGEST * 2;
  const context = canvas.getContext('2d', { willReadFrequently: true })!;
  context.lineJoin = 'round';
  context.fillStyle = context.strokeStyle = '#fff';
  return context;
}
