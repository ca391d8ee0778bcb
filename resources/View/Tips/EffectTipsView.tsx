import { Box, Screen, Shade, Text } from '#view';

/** An effect in front of the darkened game. */
export default (
  <Screen name="EffectTipsView">
    <Shade name="mask" opacity={0} />
    <Box name="root" />
    <Text name="txtContinue" size="label" outline y={-300} opacity={0}>
      点击继续
    </Text>
  </Screen>
);
