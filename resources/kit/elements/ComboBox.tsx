/*
 * Builds a closed drop-down list: a field with title, chosen label and arrow, and a hidden menu
 * below it. The menu's list holds one entry and one separator line. `menuHeight` is taken out of
 * the props and sets the height of the list, not of the field.
 */
import { colors } from '../../Art/style.ts';
import { type BoxProps, EVERY_EDGE, makeNode, type ViewNode } from '../node.ts';
import { Box } from './Box.ts';
import { Row } from './Flow.ts';
import { List } from './List.tsx';
import { Picture } from './Picture.ts';
import { Text } from './Text.ts';

/** A drop-down list, for `ComboBoxCom`. */
export function ComboBox({ menuHeight = 320, ...box }: BoxProps & { menuHeight?: number }): ViewNode {
  const { width = 220, height = 52 } = box;
  // The list hangs from its upper edge (anchorY 1), so another height moves its lower end only.
  // For a field of height 52 that edge is at -26 - 4 = -30, which is 4 below the field as long as
  // "menu" is centred on it. The labels are shifted by -14 to make room for the arrow at the
  // right.
  return makeNode(
    {
      ...box,
      width,
      height,
      children: [
        <Row name="layout" height={height} gap={4} align="center" x={-14}>
          <Text name="txtTitle" size={22} color={colors.cocoa} />
          <Text name="txtLabel" size={22} color={colors.brown} />
        </Row>,
        <Picture frame="Atlas/General/arrow_down" width={28} height={28} right={12} />,
        <Box name="menu" width={720} height={1280} pin={EVERY_EDGE}>
          <List
            name="root"
            active={false}
            width={width}
            height={menuHeight}
            anchorY={1}
            y={-height / 2 - 4}
            parts={[{ type: 'Sprite', frame: 'Atlas/General/menu', mode: 'sliced' }]}
          >
            <Box name="Item" width={width} height={50}>
              <Text name="txtLabel" size={22} color={colors.brown} />
            </Box>
            <Picture name="Line" frame="Atlas/General/line" mode="sliced" width={width - 20} />
          </List>
        </Box>,
      ],
    },
    { type: 'Sprite', frame: 'Atlas/General/input', mode: 'sliced' },
  );
}
