import type { BoxProps, ViewNode } from '../node.ts';
import { Box } from './Box.ts';
import { Picture } from './Picture.ts';

/** Covers the portrait of a card or pet that the player does not own, "ndLock". */
export function LockedPortrait({ size, children, ...box }: BoxProps & { size: number }): ViewNode {
  return (
    <Box name="ndLock" width={size} height={size} {...box}>
      <Picture frame="Atlas/General/dark" mode="sliced" width={size} height={size} opacity={150} />
      {children}
    </Box>
  );
}

/** An arrow at the portrait's edge, which shows that an upgrade is possible, "upArrow". */
export function UpArrow({ size, ...box }: BoxProps & { size: number }): ViewNode {
  return (
    <Picture
      name="upArrow"
      frame="Atlas/General/arrow_up"
      width={size}
      height={size}
      right={4}
      active={false}
      plays="Clip/Motion/lift"
      {...box}
    />
  );
}
