import { Box, type BoxProps, Picture, RedDot, Text, type ViewNode } from '#view';

const SIDE = 92;

/** A button on the arena's main screen: an icon on a plate, with its name below. */
export function HallButton({
  icon,
  label,
  children,
  ...box
}: BoxProps & { icon: string; label?: string }): ViewNode {
  return (
    <Box {...box} width={SIDE} height={SIDE} parts={[{ type: 'Button' }]}>
      <Picture name="Background" frame="Atlas/General/btn_feature" mode="sliced" width={SIDE} height={SIDE}>
        <Picture frame={`Atlas/Feature/${icon}`} width={66} height={66} y={4} />
        <RedDot name="redot" />
      </Picture>
      {label !== undefined && (
        <Text size={22} outline y={-42} width={96} height={30}>
          {label}
        </Text>
      )}
      {children}
    </Box>
  );
}
