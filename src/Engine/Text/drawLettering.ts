import type { Pen } from '../Draw/Pen';
import type { Color } from '../Math/Color';
import { startOf, type TextBox } from './drawText';
import { advanceOf } from './font';
import { type Glyph, glyphs } from './Glyphs';
import type { Piece, TextLayout } from './TextLayout';

/** The material of large letters. */
export interface LetteringLook {
  /** From the upper edge to the lower one. */
  readonly metal: readonly [shine: Color, light: Color, base: Color, dark: Color];
  /** The colour around the letters. */
  readonly rim: Color;
  /** What stands out beneath them. */
  readonly shadow: Color;
  /** How far the letters lean: sideways for each step upwards. */
  readonly slant: number;
}

/** Where the metal's four colours stand above the baseline. Light breaks off in the middle of the letters. */
const HEIGHTS = [0.85, 0.4, 0.36, -0.08];
/** Lines around the letters, and how far the lower one lies beneath. All for font size 1. */
const WEIGHT = 0.015;
const RIM = 0.077;
const SHADOW = 0.122;
const DEPTH = 0.078;

/** Letters in two colours, and where they change over. */
interface Band {
  readonly top: number;
  readonly bottom: number;
  readonly above: Color;
  readonly below: Color;
}

/** Draws a text that was laid out as letters of metal with a rim, which throw a shadow. */
export function drawLettering(pen: Pen, layout: TextLayout, box: TextBox, look: LetteringLook): void {
  const passes: [outline: number, drop: number, bands: Band[]][] = [
    [SHADOW, DEPTH, plain(look.shadow)],
    [RIM, 0, plain(look.rim)],
    [WEIGHT, 0, bandsOf(look.metal)],
  ];
  for (const [outline, drop, bands] of passes) {
    for (const line of layout.lines) {
      const start = startOf(line, box);
      for (const piece of line.pieces) {
        const baseline = box.top - line.baseline - drop * piece.style.size;
        drawLetters(pen, piece, start + piece.x, baseline, outline, bands, look.slant);
      }
    }
  }
}

function plain(color: Color): Band[] {
  return [{ top: Number.POSITIVE_INFINITY, bottom: Number.NEGATIVE_INFINITY, above: color, below: color }];
}

function bandsOf(metal: LetteringLook['metal']): Band[] {
  const [shine, , , dark] = metal;
  return [
    { ...plain(shine)[0], bottom: HEIGHTS[0] },
    ...metal.slice(1).map((below, index) => ({
      top: HEIGHTS[index],
      bottom: HEIGHTS[index + 1],
      above: metal[index],
      below,
    })),
    { ...plain(dark)[0], top: HEIGHTS[3] },
  ];
}

function drawLetters(
  pen: Pen,
  { characters, style }: Piece,
  start: number,
  baseline: number,
  outline: number,
  bands: readonly Band[],
  slant: number,
): void {
  const { size, bold } = style;
  let x = start;
  for (const character of characters) {
    const glyph = glyphs.source.glyph(character, style, outline * size);
    if (glyph) for (const band of bands) drawBand(pen, glyph, band, x, baseline, size, slant);
    x += advanceOf(character, bold) * size;
  }
}

/** The part of a letter that lies in a band. */
function drawBand(
  pen: Pen,
  glyph: Glyph,
  band: Band,
  x: number,
  baseline: number,
  size: number,
  slant: number,
): void {
  const top = Math.min(glyph.top, band.top);
  const bottom = Math.max(glyph.bottom, band.bottom);
  if (top <= bottom) return;
  const place = (across: number, up: number) => [x + (across + slant * up) * size, baseline + up * size];
  const share = (up: number) => (glyph.top - up) / (glyph.top - glyph.bottom);
  const v0 = glyph.v0 + (glyph.v1 - glyph.v0) * share(top);
  const v1 = glyph.v0 + (glyph.v1 - glyph.v0) * share(bottom);
  const upper = colorAt(band, top);
  const lower = colorAt(band, bottom);
  pen.triangles(
    glyph.page,
    [
      ...place(glyph.left, bottom),
      ...place(glyph.right, bottom),
      ...place(glyph.right, top),
      ...place(glyph.left, top),
    ],
    [glyph.u0, v1, glyph.u1, v1, glyph.u1, v0, glyph.u0, v0],
    CORNERS,
    [lower, lower, upper, upper],
  );
}

const CORNERS = [0, 1, 2, 0, 2, 3];

/** 0xAARRGGBB. */
function colorAt({ top, bottom, above, below }: Band, up: number): number {
  const color = above === below ? above : above.mix(below, (top - up) / (top - bottom));
  return ((color.a << 24) | color.toNumber()) >>> 0;
}
