/*
 * Builds a small panel with a heading and two lines, each a fixed label with a value to be filled
 * in. Its root is anchored at the top edge, so it hangs down from the point where it is placed.
 */
import { Box, colors, Heading, Picture, Screen, Text } from '#view';

const WIDTH = 380;

/** Explains the income from a place on the ladder, and appears beside that place. */
export default (
  <Screen name="ArenaOutputInfoView">
    <Picture name="root" frame="Atlas/General/menu" mode="sliced" width={WIDTH} height={170} anchorY={1}>
      <Heading words="竞技场挂机效率" width={WIDTH} top={12} />
      <Box name="layout" width={WIDTH} height={100} bottom={10}>
        <Line name="item0" label="排名效率" y={24} />
        <Line name="item1" label="段位增益" y={-22} />
      </Box>
    </Picture>
  </Screen>
);

function Line({ name, label, y }: { name: string; label: string; y: number }) {
  return (
    <Box name={name} width={WIDTH - 36} height={40} y={y}>
      <Text size="text" color={colors.cocoa} align="left" left={0}>
        {label}
      </Text>
      <Text name="txtValue" size="text" color={colors.good} align="right" right={0} width={180} height={34} />
    </Box>
  );
}
