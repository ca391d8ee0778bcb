import { Box, type BoxProps, EVERY_EDGE, List, PAGE, type ViewNode, WINDOW } from '#view';

/** The room of a page at the smallest window, and how wide what stands in it is. */
export const ROOM = { width: WINDOW.width, height: WINDOW.height - PAGE.foot } as const;
export const WIDTH = 696;

/** A page of the privileges, between the window's upper edge and the tabs. */
export function OfferPage({ name, children }: { name: string; children?: BoxProps['children'] }): ViewNode {
  return (
    <Box name={name} {...ROOM} pin={EVERY_EDGE}>
      {children}
    </Box>
  );
}

interface RewardListProps {
  top: number;
  bottom: number;
  children?: ViewNode;
}

/** The steps of an offer. It takes what a higher window has to give. */
export function RewardList({ top, bottom, children }: RewardListProps): ViewNode {
  return (
    <List
      name="scrollView"
      free
      width={WIDTH}
      height={ROOM.height - top - bottom}
      pin={{ top, bottom, centerX: 0 }}
    >
      {children}
    </List>
  );
}
