/*
 * Puts the sliced background and the edit box on a single node, styled with the shared colours.
 */
import { colors } from '../../Art/style.ts';
import { type BoxProps, makeNode, type ViewNode } from '../node.ts';

export interface InputProps extends BoxProps {
  name: string;
  width: number;
  placeholder?: string;
  maxLength?: number;
  multiline?: boolean;
  size?: number;
}

/** A text field. */
export function Input(props: InputProps): ViewNode {
  const { placeholder, maxLength, multiline, size = 26, ...box } = props;
  // `box` is spread after the default height, so a caller's `height` replaces 64, but so does an
  // explicit `undefined`.
  return makeNode(
    { height: 64, ...box },
    { type: 'Sprite', frame: 'Atlas/General/input', mode: 'sliced' },
    {
      type: 'EditBox',
      fontSize: size,
      textColor: colors.brown,
      placeholderColor: colors.sand,
      placeholder,
      maxLength,
      multiline,
    },
  );
}
