import type { TexturePage } from '../Draw/SpriteFrame';

/** A character's picture on a shared page, white, to be tinted. Distances are for font size 1, y upwards. */
export interface Glyph {
  page: TexturePage;
  u0: number;
  v0: number;
  u1: number;
  v1: number;
  /** The picture's box relative to the pen's place on the baseline. */
  left: number;
  bottom: number;
  right: number;
  top: number;
}

/** The look of a character that needs a picture of its own. Its colour does not. */
export interface GlyphStyle {
  size: number;
  bold: boolean;
  italic: boolean;
  /** The outline's width in design pixels; 0 for the character itself. */
  outline: number;
}

/** Draws characters as they are asked for. Null stands for one without a picture, as a space. */
export interface GlyphSource {
  glyph(character: string, style: GlyphStyle): Glyph | null;
  /** Changes when glyphs handed out before have lost their place and must be asked for again. */
  readonly generation: number;
}

let source: GlyphSource = { glyph: () => null, generation: 0 };

export const glyphs = {
  get source(): GlyphSource {
    return source;
  },
  install(next: GlyphSource): void {
    source = next;
  },
};
