import { type BoxProps, makeNode, type ViewNode } from '../node.ts';
import { Picture } from './Picture.ts';
import { Text } from './Text.ts';

export interface ItemCellProps extends BoxProps {
  /** Side of the square. */
  size?: number;
  /** The marks that some screens set on their items. */
  lock?: boolean;
  check?: boolean;
}

/** An item with its frame and amount, for `ItemCom`. */
export function ItemCell({ size = 104, lock, check, children, ...box }: ItemCellProps): ViewNode {
  return makeNode({
    name: 'Item',
    ...box,
    width: size,
    height: size,
    children: [
      <Picture name="imgQuality" frame="Atlas/Item/quality1" width={size} height={size} />,
      <Picture name="imgIcon" width={size * 0.8} height={size * 0.8} />,
      <Text
        name="txtAmount"
        size={Math.round(size * 0.23)}
        outline
        right={size * 0.1}
        bottom={size * 0.06}
      />,
      lock && <Picture name="ndLock" frame="Atlas/General/lock" scale={0.8} active={false} />,
      check && <Picture name="ndCheck" frame="Atlas/General/tick" active={false} />,
      children,
    ],
  });
}

/** A container for `ItemContainer`, which copies its hidden template once for each item. */
export function ItemGrid({ size, children, ...box }: ItemCellProps): ViewNode {
  return makeNode({ ...box, children: [<ItemCell size={size} active={false} />, children] });
}
