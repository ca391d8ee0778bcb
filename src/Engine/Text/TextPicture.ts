import type { Pen } from '../Draw/Pen';
import { SpriteFrame, type TexturePage, whitePage } from '../Draw/SpriteFrame';
import { Color } from '../Math/Color';
import { ASCENT, DESCENT } from './font';
import { glyphs } from './Glyphs';
import type { Piece, TextLayout, TextLine } from './TextLayout';
import type { HorizontalAlign } from './TextStyle';

/** The part of a page that a quad shows. */
interface Part {
  readonly page: TexturePage;
  readonly u0: number;
  readonly v0: number;
  readonly u1: number;
  readonly v1: number;
}

/** One quad, placed from the upper left corner of the text's box, y upwards. */
interface Mark {
  readonly part: Part;
  readonly x0: number;
  readonly y0: number;
  readonly x1: number;
  readonly y1: number;
  /** Null takes the colour of the node. */
  readonly color: Color | null;
}

/** The quads of a text that was laid out, kept as long as the characters' pictures stay where they are. */
export class TextPicture {
  private outlines: Mark[] = [];
  private marks: Mark[] = [];
  private generation = Number.NaN;

  constructor(
    private readonly layout: TextLayout,
    private readonly width: number,
    private readonly align: HorizontalAlign,
  ) {}

  /** Draws the text with the upper left corner of its box at a place in the node's space. */
  draw(pen: Pen, left: number, top: number, color: Color): void {
    // Asking for a character may make room by moving others, those of this text among them.
    for (let tries = 0; tries < 2 && this.generation !== glyphs.source.generation; tries++) this.build();
    // All outlines first, so that none covers the character before it.
    drawMarks(pen, this.outlines, left, top, color);
    drawMarks(pen, this.marks, left, top, color);
  }

  private build(): void {
    this.generation = glyphs.source.generation;
    this.outlines = [];
    this.marks = [];
    for (const line of this.layout.lines) {
      const room = this.width - line.width;
      const start = this.align === 'left' ? 0 : this.align === 'right' ? room : room / 2;
      for (const piece of line.pieces) {
        if (piece.picture) this.addPicture(piece, line, start + piece.x);
        else this.addCharacter(piece, line, start + piece.x);
      }
    }
  }

  private addCharacter(piece: Piece, line: TextLine, x: number): void {
    const { size, outline, color, underline } = piece.style;
    if (outline) addGlyph(this.outlines, piece, line, x, outline.width, outline.color);
    addGlyph(this.marks, piece, line, x, 0, color);
    if (!underline) return;
    const y1 = -line.baseline - size * UNDERLINE_DEPTH;
    const y0 = y1 - size * UNDERLINE_WIDTH;
    this.marks.push({ part: WHITE, x0: x, y0, x1: x + piece.width, y1, color });
  }

  private addPicture(piece: Piece, line: TextLine, x: number): void {
    const part = piece.picture!;
    const half = (part.height * piece.width) / part.width / 2;
    const middle = (piece.style.size * (ASCENT - DESCENT)) / 2 - line.baseline;
    const color = Color.WHITE;
    this.marks.push({ part, x0: x, y0: middle - half, x1: x + piece.width, y1: middle + half, color });
  }
}

const UNDERLINE_DEPTH = 0.08;
const UNDERLINE_WIDTH = 0.06;
const WHITE = new SpriteFrame(whitePage);

function addGlyph(
  marks: Mark[],
  { character, style }: Piece,
  { baseline }: TextLine,
  x: number,
  outline: number,
  color: Color | null,
): void {
  const { size, bold, italic } = style;
  const part = glyphs.source.glyph(character, { size, bold, italic, outline });
  if (!part) return;
  marks.push({
    part,
    x0: x + part.left * size,
    y0: part.bottom * size - baseline,
    x1: x + part.right * size,
    y1: part.top * size - baseline,
    color,
  });
}

function drawMarks(pen: Pen, marks: readonly Mark[], left: number, top: number, base: Color): void {
  for (const { part, x0, y0, x1, y1, color } of marks) {
    const tint = color ?? base;
    pen.quad(
      part.page,
      left + x0,
      top + y0,
      left + x1,
      top + y1,
      part.u0,
      part.v0,
      part.u1,
      part.v1,
      tint.toNumber(),
      tint.a / 255,
    );
  }
}
