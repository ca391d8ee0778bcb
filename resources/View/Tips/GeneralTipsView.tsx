import { Box, Picture, Rich, Screen } from '#view';

/** Short notices above each other, with the newest at the bottom. */
export default (
  <Screen name="GeneralTipsView">
    <Box name="TipsItem" width={620} height={66}>
      <Picture name="root" frame="Atlas/General/toast" mode="sliced" width={620} height={56}>
        <Rich name="txtTips" size="label" align="center" />
      </Picture>
    </Box>
    <Box name="container" width={620} height={66} y={60} />
  </Screen>
);
