import { INK, type SizeName, sizes } from '../../Art/style.ts';
import { type BoxProps, makeNode, textOf, type ViewNode } from '../node.ts';

export interface TextProps extends BoxProps {
  /** One of the named sizes; a number only where a picture asks for it. */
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
   * What happens to a text that is larger than its box. A text without a width takes the size of its words, one
   * with a width alone wraps and grows downwards, one in a whole box shrinks into it.
   */
  overflow?: 'none' | 'clamp' | 'shrink' | 'height';
}

/** A line or a paragraph in one look. For several looks in one text take `<Rich>`. */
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

/** The size in design pixels. On a phone smaller ones would be a strain, so there are none. */
export function pixelsOf(size: SizeName | number = 'text'): number {
  const pixels = typeof size === 'number' ? size : sizes[size];
  if (pixels < sizes.note)
    throw new Error(`a text of size ${pixels} cannot be read: ${sizes.note} is the least`);
  return pixels;
}
