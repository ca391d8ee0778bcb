import { Box, CurrencyBar, colors, Head, Picture, Screen, Text } from '#view';

/** Stands in for a screen that is still to come. */
export default (
  <Screen name="SoonView" background="home">
    <CurrencyBar />
    <Box name="corner" width={110} height={110} pin={{ left: 16, top: 92, inset: true }}>
      <Head name="head" parts={[{ type: 'Button' }]} />
    </Box>
    <Picture name="panel" frame="Atlas/General/panel" mode="sliced" width={560} height={150} y={-40}>
      <Text name="txtSoon" size="label" color={colors.brown} width={500} height={110} />
    </Picture>
  </Screen>
);
