/*
 * Builds a small card whose own node carries the frame, with portrait, footprint, elements, level
 * and name as children. Further children from the caller are added after these.
 */
import { type BoxProps, makeNode, type ViewNode } from '../node.ts';
import { Box } from './Box.ts';
import { Picture } from './Picture.ts';
import { TagIcons } from './Tags.tsx';
import { Text } from './Text.ts';

/** A card with name, level, footprint and elements, for `CardItemCom`. */
export function CardCell(props: BoxProps): ViewNode {
  // Callers can replace the name and size, but the children are laid out for 130 by 172 and do not
  // follow. The level has no width, so `arrange` anchors it at its upper left corner and longer
  // numbers grow to the right.
  return makeNode(
    {
      name: 'CardItem',
      width: 130,
      height: 172,
      ...props,
      children: [
        <Picture name="imgIcon" width={112} height={112} y={14} />,
        <Box name="grid" width={34} height={34} right={8} top={8}>
          <Picture name="imgIcon" width={34} height={34} />
        </Box>,
        <TagIcons size={28} x={0} y={-34} />,
        <Text name="txtLevel" size="note" outline left={10} top={8} />,
        <Text name="txtName" size={22} lineHeight={22} outline y={-64} width={118} height={40} />,
        props.children,
      ],
    },
    { type: 'Sprite', frame: 'Atlas/General/card_frame', mode: 'sliced' },
  );
}
