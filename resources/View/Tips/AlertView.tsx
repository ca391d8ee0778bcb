import { Box, Button, colors, Popup, Rich, Text } from '#view';

/** A question with one or two answers. The code centres a single button. */
export default (
  <Popup name="AlertView" width={560} height={380}>
    <Text name="txtTitle" size="heading" color={colors.cocoa} y={122} width={480} height={46}>
      提示
    </Text>
    <Rich
      name="txtContent"
      size="label"
      align="center"
      maxWidth={450}
      images="Atlas/Inline"
      color={colors.brown}
      y={26}
    />
    <Box name="bottom" y={-108} width={480} height={84}>
      <Button name="btnCancel" kind="blue" label="取消" x={-110} width={190} />
      <Button name="btnConfirm" kind="yellow" label="确定" x={110} width={190} />
    </Box>
  </Popup>
);
