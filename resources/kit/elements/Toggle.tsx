/*
 * Builds a check box as one node: two stacked pictures, an optional label and the caller's
 * children, with a component that refers to the upper picture by its node name.
 */
import { colors } from '../../Art/style.ts';
import { type BoxProps, makeNode, type ViewNode } from '../node.ts';
import { Picture } from './Picture.ts';
import { Text } from './Text.ts';

export interface ToggleProps extends BoxProps {
  checked?: boolean;
  /** The text to the right of the box. */
  label?: string;
}

/** A check box. */
export function Toggle({ checked, label, children, ...box }: ToggleProps): ViewNode {
  // The width also places the label: at the default 44 the text starts 54 from the left edge.
  const { width = 44, height = 44 } = box;
  return makeNode(
    {
      ...box,
      width,
      height,
      children: [
        <Picture frame="Atlas/General/check_off" width={width} height={height} />,
        <Picture name="mark" frame="Atlas/General/check_on" width={width} height={height} />,
        label && (
          <Text name="txtLabel" size="text" color={colors.brown} left={width + 10}>
            {label}
          </Text>
        ),
        children,
      ],
    },
    { type: 'Toggle', checkMark: 'mark', checked },
  );
}
