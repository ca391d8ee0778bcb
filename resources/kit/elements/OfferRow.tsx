import { colors } from '../../Art/style.ts';
import type { BoxProps, ViewNode } from '../node.ts';
import { Row } from './Flow.ts';
import { ItemCell } from './ItemCell.tsx';
import { Picture } from './Picture.ts';
import { Text } from './Text.ts';

export interface OfferRowProps extends BoxProps {
  /** The picture of the background, which the code may change. */
  frame?: string;
  /** Outlined white text, for coloured backgrounds. */
  light?: boolean;
  /** The size of an item. */
  size?: number;
  /** The names of the title, of the row of items, and of the template in it. */
  titleName?: string;
  itemsName?: string;
  itemName?: string;
  /** Adds the marks for items that are locked or already taken. */
  marks?: boolean;
}

/**
 * A title with the items of an offer below it, by default "txtTitle" and "items", with space for a button at the right.
 */
export function OfferRow(props: OfferRowProps): ViewNode {
  const {
    frame = 'Atlas/General/panel',
    light,
    size = 84,
    titleName = 'txtTitle',
    itemsName = 'items',
    itemName = 'ItemCom',
    marks,
    children,
    ...box
  } = props;
  const { width = 600, height = 156 } = box;
  return (
    <Picture name="Item" frame={frame} mode="sliced" {...box} width={width} height={height}>
      <Text
        name={titleName}
        size={light ? 'label' : 'text'}
        color={light ? colors.white : colors.brown}
        outline={light || undefined}
        outlineWidth={4}
        align="left"
        left={22}
        top={12}
        width={width - 220}
        height={34}
      />
      <Row name={itemsName} height={size} gap={8} align="center" anchorX={0} left={18} bottom={16}>
        <ItemCell name={itemName} size={size} lock={marks} check={marks} />
      </Row>
      {children}
    </Picture>
  );
}
