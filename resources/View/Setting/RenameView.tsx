/*
 * Lays out the popup for a new name: an input of at most 12 characters, its cost and a button.
 */
import { Button, Costs, Input, Popup } from '#view';

export default (
  <Popup name="RenameView" title="修改昵称" width={560} height={420} close>
    <Input name="txtEditBox" width={440} height={72} top={96} placeholder="点击输入新昵称" maxLength={12} />
    <Costs name="expend" top={196} />
    <Button name="btnSelect" kind="green" label="确定" width={220} height={84} bottom={50} />
  </Popup>
);
