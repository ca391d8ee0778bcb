/*
 * Lays out the form for a new name from top to bottom: the current name, the input, the price and
 * the button. The texts txtOld and txtCost and the picture imgCost are empty here.
 */
import { Button, colors, Input, Picture, Popup, Row, Text } from '#view';

export default (
  <Popup name="GangRenameView" title="更改公会名" width={580} height={440} close>
    <Text name="txtOld" size="text" color={colors.brown} top={76} width={460} height={38} />
    <Input
      name="txtInput"
      width={460}
      height={72}
      top={126}
      placeholder="点击输入名字（不超过6字）"
      maxLength={12}
    />
    <Row name="cost" height={48} gap={6} align="center" top={218}>
      <Picture name="imgCost" width={46} height={46} />
      <Text name="txtCost" size="label" />
    </Row>
    <Button name="btnEdit" kind="green" label="更改" width={220} height={84} bottom={56} />
  </Popup>
);
