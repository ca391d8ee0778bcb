import { Button, colors, Picture, PictureButton, Popup, Rich, Row, Text } from '#view';

/** The choice of how many items to buy, with the total price. */
export default (
  <Popup name="BuyItemView" title="购买道具" width={600} height={680} close>
    <Picture name="item" frame="Atlas/General/panel" mode="sliced" width={520} height={210} top={92}>
      <Picture name="imgQuality" frame="Atlas/Item/quality1" width={120} height={120} left={24}>
        <Picture name="imgIcon" width={96} height={96} />
      </Picture>
      <Text
        name="txtName"
        size={32}
        color={colors.brown}
        align="left"
        left={164}
        top={22}
        width={332}
        height={44}
      />
      <Rich
        name="txtDesc"
        size={23}
        lineHeight={32}
        maxWidth={332}
        color={colors.cocoa}
        anchorX={0}
        anchorY={1}
        left={164}
        top={74}
      />
    </Picture>
    <Row name="limit" y={4} height={36} gap={6} align="center">
      <Text name="txtLimitType" size={26} color={colors.cocoa} />
      <Text name="txtLimiAmount" size={26} color={colors.good} />
    </Row>
    <Row name="amount" y={-70} height={76} gap={16} align="center">
      <PictureButton name="btnSub" frame="Atlas/General/minus" width={64} height={64} />
      <Picture name="number" frame="Atlas/General/input" mode="sliced" width={170} height={64}>
        <Text name="txtAmount" size="heading" color={colors.brown} width={150} height={48} />
      </Picture>
      <PictureButton name="btnAdd" frame="Atlas/General/plus" width={64} height={64} />
      <Button name="btnMax" kind="blue" label="MAX" width={110} height={64} />
    </Row>
    <Button name="btnBuy" kind="yellow" width={320} height={92} bottom={54}>
      <Picture frame="Atlas/General/row" mode="sliced" width={230} height={60} y={4} />
      <Row name="cost" height={60} gap={10} align="center" y={4}>
        <Picture name="imgCost" width={52} height={52} />
        <Text name="txtCost" size={36} />
      </Row>
    </Button>
  </Popup>
);
