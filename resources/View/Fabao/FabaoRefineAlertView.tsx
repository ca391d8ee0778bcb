import { Box, Button, Column, colors, Popup, Rich, Text, Toggle } from '#view';

/** A question that lists what would be lost. The code centres a single button. */
export default (
  <Popup name="FabaoRefineAlertView" width={600} height={540}>
    <Box name="title" width={480} height={50} top={40}>
      <Text name="txtTitle" size="heading" color={colors.cocoa} width={480} height={46} />
    </Box>
    <Column name="layout" width={530} gap={14} align="center" anchorY={1} top={108}>
      <Rich name="txtContent" size="text" align="center" maxWidth={524} color={colors.brown} />
      <Rich
        name="txtEntrys"
        size="text"
        lineHeight={36}
        align="center"
        maxWidth={500}
        color={colors.brown}
        images="Atlas/Inline"
      />
    </Column>
    <Toggle name="toggle" label="本次登录不再提醒" x={-120} bottom={146} />
    <Box name="bottom" width={520} height={84} bottom={44}>
      <Button name="btnCancel" kind="blue" label="取消" x={-118} width={200} />
      <Button name="btnConfirm" kind="yellow" label="确认" x={118} width={200} />
    </Box>
  </Popup>
);
