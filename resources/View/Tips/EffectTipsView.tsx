import { Box, Screen, Shade, Text } from '#view';

/** The darkened game with an effect in front of it. */
export default (
  <Screen name="EffectTipsView">
    <Shade name="mask" opacity={0} />
    <Box name="root" />
    <Text name="txtContinue" size="label" outline y={-300} opacity={0}>
      点击继续
    </Text>
  </Screen>
);
