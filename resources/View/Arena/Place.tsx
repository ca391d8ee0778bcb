/*
 * Draws one place of the ladder, with a plinth whose height depends on the rank index, counted
 * from 0. The plinth's height fixes where the shadow and the `actor` box stand, and the details on
 * its front use the same height. `actor` is empty here and only marks the spot for a figure.
 */
import { Box, type BoxProps, colors, Picture, Row, Text, type ViewNode } from '#view';

const WIDTH = 198;
/**
 * The same for each index, so cells stay equal and a higher plinth takes its height from the space
 * above it.
 */
const HEIGHT = 312;
const PLINTH = 142;
/** How far the first three are raised. */
const LIFT = [40, 20, 6];

/** A place on the arena's ladder: the player who holds it, on a plinth with his details. */
export function Place({ index, name }: BoxProps & { index: number }): ViewNode {
  // Gives 182, 162 and 148 for the first three and 142 for the rest, which have no entry in
  // `LIFT`.
  const height = PLINTH + (LIFT[index] ?? 0);
  // Changes a height above the bottom edge into a distance from the middle: 182 - 156 = 26 for the
  // first, 142 - 156 = -14 from the fourth on.
  const top = height - HEIGHT / 2;
  // `imgRank` exists only for these three, while the crest and `txtRank` always exist but are
  // inactive for them.
  const hasMedal = index < 3;
  return (
    <Box name={name} width={WIDTH} height={HEIGHT}>
      <Picture
        frame={`Atlas/Arena/plinth${Math.min(index, 3) + 1}`}
        mode="sliced"
        width={WIDTH}
        height={height}
        bottom={0}
      />
      <Picture frame="Model/Effect/shadow" width={110} height={24} y={top - 10} opacity={130} />
      <Box name="actor" y={top - 4} />
      <Box name="cloud" width={WIDTH} height={height} bottom={0}>
        <Box name="name" width={WIDTH} height={height}>
          <Picture
            name="ndSelf"
            frame="Atlas/General/selected"
            mode="sliced"
            width={WIDTH + 6}
            height={height + 6}
          />
          {hasMedal && (
            <Picture name="imgRank" frame={`Atlas/Arena/rank${index + 1}`} width={50} height={54} top={-16} />
          )}
          <Picture
            frame="Atlas/General/crest"
            mode="sliced"
            width={48}
            height={32}
            top={-2}
            active={!hasMedal}
          >
            <Text size="note" outline />
          </Picture>
          <Text name="txtRank" size="label" outline color="#ffe067" top={0} active={!hasMedal} />
          <Text name="txtName" size={22} outline top={38} width={WIDTH - 28} height={32} />
          <Picture name="imgStage" width={42} height={32} left={24} top={68} />
          <Text name="txtExp" size="text" outline x={18} top={68} width={100} height={32} />
        </Box>
        <Picture name="output" frame="Atlas/General/counter" mode="sliced" width={158} height={32} bottom={8}>
          <Row name="layout" height={30} gap={2} align="center">
            <Picture frame="Atlas/Item/jade" width={26} height={26} />
            <Text name="txtValue" size="note" outline color={colors.cream} />
          </Row>
        </Picture>
      </Box>
    </Box>
  );
}
