import { Box, Button, colors, EventHeader, ItemCell, Picture, Popup, Row, Text } from '#view';

/** The pack for the first recharge, and the rewards on the following days. */
export default (
  <Popup
    name="FirstRechargeView"
    title="首充礼包"
    tone="red"
    icon="firstRecharge"
    width={690}
    height={880}
    close
  >
    <EventHeader event="firstRecharge" width={616} height={224} top={58} />
    <Box name="desc" width={600} height={44} top={296}>
      <Text name="txtDesc" size="label" color={colors.brown} width={600} height={40} />
    </Box>
    <Row name="items" height={120} gap={18} align="center" top={350}>
      <ItemCell size={120} />
    </Row>
    <Picture frame="Atlas/General/inset" mode="sliced" width={616} height={190} top={494} />
    <Row name="days" height={162} gap={10} align="center" top={508}>
      <Picture name="DayItem" frame="Atlas/General/panel" mode="sliced" width={190} height={162}>
        <Row name="items" height={80} gap={6} align="center" y={-28}>
          <ItemCell size={80} />
        </Row>
        <Box name="empty" width={190} height={162}>
          <Picture frame="Atlas/General/btn_red1" mode="sliced" width={150} height={48} top={8} />
          <Text name="txtTitle" size="text" outline top={12} width={130} height={36} />
          <Picture name="ndChecked" frame="Atlas/General/tick" y={-28} scale={1.2} active={false} />
        </Box>
      </Picture>
    </Row>
    <Button name="btnRecharge" label="" labelName="txtPrice" width={300} height={104} bottom={52} />
    <Button
      name="btnReceive"
      kind="green"
      label="领取"
      labelName="txtReceive"
      width={300}
      height={104}
      bottom={52}
    />
  </Popup>
);
