import { Button, Input, Popup } from '#view';

/** The input of a gift code. */
export default (
  <Popup name="GiftCodeView" title="礼包兑换" icon="welfare" tone="red" width={560} height={380} close>
    <Input name="txtEditBox" width={440} height={72} top={110} placeholder="点击输入礼包码" maxLength={32} />
    <Button name="btnSelect" label="确定" width={220} height={84} bottom={54} />
  </Popup>
);
