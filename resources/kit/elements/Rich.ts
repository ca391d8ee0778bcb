import type { SizeName } from '../../Art/style.ts';
import { type BoxProps, makeNode, textOf, type ViewNode } from '../node.ts';
import { pixelsOf } from './Text.ts';

export interface RichProps extends Omit<BoxProps, 'width'> {
  size?: SizeName | number;
  lineHeight?: number;
  align?: 'left' | 'center' | 'right';
  /** The width at which it wraps. By default, only line breaks do. */
  maxWidth?: number;
  /** The atlas of the pictures in the text. */
  images?: string;
}

/** A text with markup: <b>, <color=#…>, <outline …>, <size=…>, <img src='…'/>. Its size adapts to the text. */
export function Rich({ size, lineHeight, align, maxWidth, images, children, ...box }: RichProps): ViewNode {
  return makeNode(box, {
    type: 'RichText',
    wording: textOf(children),
    fontSize: pixelsOf(size),
    lineHeight,
    align,
    maxWidth,
    images,
  });
}
