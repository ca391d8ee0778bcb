import { type BoxProps, makeNode, type ViewNode } from '../node.ts';
import { Picture } from './Picture.ts';
import { Text } from './Text.ts';

export interface ItemCellProps extends BoxProps {
  /** The size of the square. */
  size?: number;
  /** The distance to its neighbours in an `ItemContainer`. */
  gap?: number;
  /** The marks that some screens set on their items. */
  lock?: boolean;
  check?: boolean;
  /** Leaves the frame to the code, for the first screens, which should not wait for the pictures of all items. */
  later?: boolean;
}

/** An item with its frame and amount, for `ItemCom`. */
export function ItemCell({
  size = 104,
  gap = 0,
  lock,
  check,
  later,
  children,
  ...box
}: ItemCellProps): ViewNode {
  return makeNode({
    name: 'Item',
    ...box,
    width: size + gap,
    height: size + gap,
    children: [
      <Picture
        name="imgQuality"
        frame={later ? undefined : 'Atlas/Item/quality1'}
        width={size}
        height={size}
      />,
      <Picture name="imgIcon" width={size * 0.8} height={size * 0.8} />,
      <Text
        name="txtAmount"
        size={Math.max(20, Math.round(size * 0.23))}
        outline
        right={size * 0.1 + gap / 2}
        bottom={size * 0.06 + gap / 2}
      />,
      lock && <Picture name="ndLock" frame="Atlas/General/lock" scale={0.8} active={false} />,
      check && <Picture name="ndCheck" frame="Atlas/General/tick" active={false} />,
      children,
    ],
  });
}

/** A container for `ItemContainer`, which copies its hidden template once for each item. */
export function ItemGrid({ size, gap, children, ...box }: ItemCellProps): ViewNode {
  return makeNode({ ...box, children: [<ItemCell size={size} gap={gap} active={false} />, children] });
}
