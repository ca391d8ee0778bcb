/*
 * Builds counters for currencies: a bar with three fixed ones, and a separate one whose icon is
 * left open. In both, the icon overlaps the left end of a dark plate.
 */
import { type BoxProps, makeNode, type ViewNode } from '../node.ts';
import { Box } from './Box.ts';
import { Picture } from './Picture.ts';
import { Text } from './Text.ts';

/** The bar at the top of the main screens: stamina, gold, diamonds, for `PropertyCom`. */
export function CurrencyBar({ children, ...props }: BoxProps): ViewNode {
  // The counters are 204 wide and 225 apart, which leaves gaps of 21 and a margin of 18 at the
  // ends of the 690. The children are taken out of the props, so that they are added after the
  // counters.
  return (
    <Box name="property" width={690} height={60} pin={{ top: 12, centerX: 0, inset: true }} {...props}>
      <Counter name="pwoerVal" x={-225} icon="Atlas/General/stamina">
        <Text name="txtTime" size="note" color="#ffe067" outline y={-36} />
      </Counter>
      <Counter name="goldVal" x={0} icon="Atlas/General/gold" />
      <Counter name="diamondVal" x={225} icon="Atlas/General/diamond" />
      {children}
    </Box>
  );
}

function Counter({ icon, children, ...box }: BoxProps & { icon: string }): ViewNode {
  // The name and position arrive with `box`. The plus has no size, so it gets the natural one of
  // its picture in `arrange`. Children are placed from the counter's centre, as the time at y -36,
  // below the plate.
  return (
    <Box width={204} height={52} {...box}>
      <Picture name="Background" frame="Atlas/General/counter" mode="sliced" width={188} height={44} x={6}>
        <Text name="txtValue" size={25} outline x={4} />
      </Picture>
      <Picture frame={icon} width={54} height={54} x={-80} />
      <Picture frame="Atlas/General/plus" x={86} />
      {children}
    </Box>
  );
}

/** One item of the bag with its count, for `CurrencyCom`. */
export function CurrencyCounter(props: BoxProps): ViewNode {
  const { width = 170 } = props;
  // The icon's centre stays 10 inside the left edge at any width: x is -75 for 170, so 14 of its
  // 48 stick out. The height can be replaced by the props, while the width is set after them to
  // keep its default.
  return makeNode(
    {
      height: 44,
      ...props,
      width,
      children: [
        <Picture name="imgIcon" width={48} height={48} x={-width / 2 + 10} />,
        <Text name="txtAmount" size={25} outline x={10} />,
        props.children,
      ],
    },
    { type: 'Sprite', frame: 'Atlas/General/counter', mode: 'sliced' },
  );
}
