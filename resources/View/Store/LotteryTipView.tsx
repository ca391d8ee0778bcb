import { Box, Button, colors, Picture, Popup, Rich, Row, Text, Toggle } from '#view';

/** Asks whether to pay for missing scrolls with diamonds. */
export default (
  <Popup name="LotteryTipView" title="提示" width={600} height={530}>
    <Picture name="frame" frame="Atlas/General/panel" mode="sliced" width={530} height={256} y={66}>
      <Rich
        name="txtDesc"
        size="text"
        lineHeight={38}
        maxWidth={480}
        images="Atlas/Inline"
        color={colors.brown}
        top={16}
      />
      <Box name="item" width={112} height={112} bottom={20}>
        <Picture name="imgQuality" frame="Atlas/Item/quality1" width={112} height={112} />
        <Picture name="imgIcon" width={90} height={90} y={6} />
        <Row name="amountLayout" height={30} y={-38} align="center">
          <Text name="txtAmount1" size="text" outline color="#ff7b6b" />
          <Text name="txtAmount2" size="text" outline />
        </Row>
      </Box>
    </Picture>
    <Box name="tips" width={300} height={44} y={-104}>
      <Toggle name="toggle" label="本次登录不再提示" left={0} />
    </Box>
    <Button name="btnCancel" kind="gray" label="取消" x={-130} bottom={44} />
    <Button name="btnOk" label="确定" x={130} bottom={44} />
  </Popup>
);
