import type { BoxProps, ViewNode } from '../node.ts';
import { Box } from './Box.ts';
import { Picture } from './Picture.ts';

/** Over the portrait of a card or pet that is not owned, "ndLock". */
export function LockedPortrait({ size, children, ...box }: BoxProps & { size: number }): ViewNode {
  return (
    <Box name="ndLock" width={size} height={size} {...box}>
      <Picture frame="Atlas/General/dark" mode="sliced" width={size} height={size} opacity={150} />
      {children}
    </Box>
  );
}

/** At the portrait's edge when it can be raised, "upArrow". */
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
