import { INK, type SizeName, sizes } from '../../Art/style.ts';
import { type BoxProps, makeNode, textOf, type ViewNode } from '../node.ts';

export interface TextProps extends BoxProps {
  /** One of the named sizes. Use a number only if a picture requires it. */
  size?: SizeName | number;
  /** A colour, or true for the dark outline that texts on pictures and buttons have. */
  outline?: string | true;
  outlineWidth?: number;
  /** Normal weight, for long texts. Everything else is bold. */
  light?: boolean;
  align?: 'left' | 'center' | 'right';
  verticalAlign?: 'top' | 'center' | 'bottom';
  lineHeight?: number;
  /**
   * How a text adapts to its box. Without a width, it is as wide as its words. With a width, it wraps and grows
   * downwards. With a width and a height, it shrinks to fit.
   */
  overflow?: 'none' | 'clamp' | 'shrink' | 'height';
}

/** A line or paragraph in one style. Use `<Rich>` for several styles in one text. */
export function Text(props: TextProps): ViewNode {
  const { size, outline, outlineWidth, light, align, verticalAlign, lineHeight, overflow, children, ...box } =
    props;
  const wide = box.width !== undefined || (box.left !== undefined && box.right !== undefined);
  const high = box.height !== undefined || (box.top !== undefined && box.bottom !== undefined);
  const fits = overflow ?? (wide ? (high ? 'shrink' : 'height') : 'none');
  return makeNode(
    box,
    {
      type: 'Label',
      wording: textOf(children),
      fontSize: pixelsOf(size),
      bold: !light,
      align,
      verticalAlign,
      lineHeight,
      overflow: fits,
    },
    outline !== undefined && {
      type: 'LabelOutline',
      color: outline === true ? INK : outline,
      width: outlineWidth ?? 3,
    },
  );
}

/** The size in design pixels. Smaller ones would be hard to read on a phone. */
export function pixelsOf(size: SizeName | number = 'text'): number {
  const pixels = typeof size === 'number' ? size : sizes[size];
  if (pixels < sizes.note)
    throw new Error(`a text of size ${pixels} cannot be read: ${sizes.note} is the least`);
  return pixels;
}
