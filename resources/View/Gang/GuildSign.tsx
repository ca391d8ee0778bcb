/*
 * Places a flag and, beside it, a row with the name and level, in one of two arrangements. Without
 * children the flag starts at the left edge and the row is centred vertically; with children the
 * flag moves in by 14 and the row goes to the top. The test is whether children is truthy, so even
 * an empty array selects the second one.
 */
import { Box, type BoxProps, colors, Picture, Row, Text, type ViewNode } from '#view';

/**
 * A guild's flag "imgIcon", and "layout" with its name "txtName" and "level/txtLevel". Children are placed below the
 * name.
 */
export function GuildSign({
  flag = 84,
  light,
  children,
  ...box
}: BoxProps & { flag?: number; light?: boolean }): ViewNode {
  const { width = 360, height = 100 } = box;
  // The colours for the name only: cream with an outline for dark grounds, brown without one
  // otherwise. The level keeps its outline in both cases.
  const ink = light ? { color: colors.cream, outline: true as const } : { color: colors.brown };
  return (
    <Box name="info" {...box} width={width} height={height}>
      <Picture
        name="imgIcon"
        frame="Atlas/Gang/flag1"
        width={flag}
        height={flag * 1.2}
        left={children ? 14 : 0}
      />
      <Row
        name="layout"
        height={44}
        gap={10}
        align="center"
        anchorX={0}
        left={flag + (children ? 30 : 14)}
        {...(children ? { top: 14 } : { y: 0 })}
      >
        <Text name="txtName" size="label" {...ink} />
        <Picture name="level" frame="Atlas/General/crest" mode="sliced" width={76} height={34}>
          <Text name="txtLevel" size="note" outline y={2} width={68} height={28}>
            Lv.1
          </Text>
        </Picture>
      </Row>
      {children}
    </Box>
  );
}
