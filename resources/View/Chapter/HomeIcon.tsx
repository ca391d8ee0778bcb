import { Box, type BoxProps, Picture, RedDot, Text, type ViewNode } from '#view';

export interface HomeIconProps extends BoxProps {
  name: string;
  /** A name from `Art/Feature.ts`. */
  icon: string;
  label?: string;
  size?: number;
  /** A line below it, "txtTime", which the code sets. */
  time?: boolean;
}

/** The size of the icon relative to the medal: its tips extend beyond the rim. */
const SIGN = 0.78;
const LINE = 24;

/** A button on the home screen, for `ButtonCom`: an icon on a medal, with the feature's name at the bottom. */
export function HomeIcon({ icon, label, size = 72, time, children, ...box }: HomeIconProps): ViewNode {
  const width = size + 8;
  const height = size + (time ? LINE + 12 : 12);
  const middle = (height - size) / 2;
  const foot = middle - size / 2;
  return (
    <Box {...box} width={width} height={height} parts={[{ type: 'Button' }]}>
      <Picture frame="Atlas/Chapter/medal" width={size} height={size} y={middle} />
      <Picture
        name="imgIcon"
        frame={`Atlas/Feature/${icon}`}
        width={size * SIGN}
        height={size * SIGN}
        y={middle + 4}
      >
        {children}
      </Picture>
      {label !== undefined && (
        <Text name="txtName" size={22} outline outlineWidth={4} width={width + 8} height={30} y={foot + 2}>
          {label}
        </Text>
      )}
      {time && (
        <Text name="txtTime" size="note" color="#ffe067" outline outlineWidth={4} y={foot - LINE + 2}>
          00:00:00
        </Text>
      )}
      <Picture
        name="lock"
        frame="Atlas/General/lock"
        scale={0.56}
        x={size * 0.34}
        y={middle + size * 0.3}
        active={false}
      />
      <RedDot x={size * 0.36} y={middle + size * 0.36} />
    </Box>
  );
}
