import type { Pen } from '../Draw/Pen';
import { type SpriteFrame, whitePage } from '../Draw/SpriteFrame';
import { Color } from '../Math/Color';
import { ASCENT, advanceOf, DESCENT } from './font';
import { glyphs } from './Glyphs';
import type { Piece, TextLayout, TextLine } from './TextLayout';
import type { HorizontalAlign } from './TextStyle';

/** Where a text stands in the node's space: the left and upper edge of a box, and its width. */
export interface TextBox {
  readonly left: number;
  readonly top: number;
  readonly width: number;
  readonly align: HorizontalAlign;
}

/** Draws a text that was laid out. Characters without a colour of their own take the given one. */
export function drawText(pen: Pen, layout: TextLayout, box: TextBox, color: Color): void {
  // All outlines first, so that none covers the character before it.
  for (const line of layout.lines) {
    const start = startOf(line, box);
    for (const piece of line.pieces) {
      const { outline } = piece.style;
      if (!outline || piece.picture) continue;
      drawCharacters(pen, piece, start + piece.x, box.top - line.baseline, outline.width, outline.color);
    }
  }
  for (const line of layout.lines) {
    const start = startOf(line, box);
    const baseline = box.top - line.baseline;
    for (const piece of line.pieces) {
      const x = start + piece.x;
      const own = piece.style.color ?? color;
      if (piece.picture) drawPicture(pen, piece.picture, piece, x, baseline);
      else drawCharacters(pen, piece, x, baseline, 0, own);
      if (piece.style.underline && !piece.picture) drawUnderline(pen, piece, x, baseline, own);
    }
  }
}

/** Where a line begins in its box. */
export function startOf(line: TextLine, { left, width, align }: TextBox): number {
  if (align === 'left') return left;
  return left + (width - line.width) * (align === 'right' ? 1 : 0.5);
}

function drawCharacters(
  pen: Pen,
  { characters, style }: Piece,
  start: number,
  baseline: number,
  outline: number,
  color: Color,
): void {
  const { source } = glyphs;
  const { size, bold } = style;
  const tint = color.toNumber();
  const alpha = color.a / 255;
  let x = start;
  for (const character of characters) {
    const glyph = source.glyph(character, style, outline);
    if (glyph) {
      const { page, u0, v0, u1, v1 } = glyph;
      const left = x + glyph.left * size;
      const right = x + glyph.right * size;
      const bottom = baseline + glyph.bottom * size;
      const top = baseline + glyph.top * size;
      pen.quad(page, left, bottom, right, top, u0, v0, u1, v1, tint, alpha);
    }
    x += advanceOf(character, bold) * size;
  }
}

/** A picture keeps its colours and stands with its middle at that of the characters. */
function drawPicture(pen: Pen, frame: SpriteFrame, piece: Piece, x: number, baseline: number): void {
  const half = (frame.height * piece.width) / frame.width / 2;
  const middle = baseline + (piece.style.size * (ASCENT - DESCENT)) / 2;
  const { page, u0, v0, u1, v1 } = frame;
  pen.quad(page, x, middle - half, x + piece.width, middle + half, u0, v0, u1, v1, Color.WHITE.toNumber());
}

const UNDERLINE_DEPTH = 0.08;
const UNDERLINE_WIDTH = 0.06;

function drawUnderline(pen: Pen, piece: Piece, x: number, baseline: number, color: Color): void {
  const { size } = piece.style;
  const top = baseline - size * UNDERLINE_DEPTH;
  const bottom = top - size * UNDERLINE_WIDTH;
  pen.quad(whitePage, x, bottom, x + piece.width, top, 0, 0, 1, 1, color.toNumber(), color.a / 255);
}
