import type { SpriteFrame } from '../Draw/SpriteFrame';
import type { Color } from '../Math/Color';

/** A line around every character. */
export interface OutlineStyle {
  readonly color: Color;
  /** Design pixels. */
  readonly width: number;
}

export interface TextStyle {
  readonly size: number;
  readonly bold: boolean;
  readonly italic: boolean;
  readonly underline: boolean;
  /** Null takes the colour of the node. */
  readonly color: Color | null;
  readonly outline: OutlineStyle | null;
}

/** A stretch of text in one style, or a picture that stands in the line like a character. */
export interface TextRun {
  readonly text: string;
  readonly style: TextStyle;
  readonly picture?: SpriteFrame;
}

export type HorizontalAlign = 'left' | 'center' | 'right';
export type VerticalAlign = 'top' | 'center' | 'bottom';
