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

/** What a character's picture depends on. Its colour is none of it. */
export interface GlyphStyle {
  readonly size: number;
  readonly bold: boolean;
  readonly italic: boolean;
}

/** Draws characters as they are asked for. Null stands for one without a picture, as a space. */
export interface GlyphSource {
  /**
   * The character, or the line around it where that has a width, in design pixels. A glyph holds for the
   * picture that is being drawn: the next one asks again.
   */
  glyph(character: string, style: GlyphStyle, outline: number): Glyph | null;
}

let source: GlyphSource = { glyph: () => null };

export const glyphs = {
  get source(): GlyphSource {
    return source;
  },
  install(next: GlyphSource): void {
    source = next;
  },
};
