import { Button, Input, Popup } from '#view';

/** The editor for the guild's notice. */
export default (
  <Popup name="GangNoticeView" title="更改公告" width={600} height={440} close>
    <Input
      name="txtInput"
      width={490}
      height={170}
      top={90}
      placeholder="点击输入公会公告(可输入1-20个字符)"
      multiline
    />
    <Button name="btnEdit" kind="green" label="更改" width={220} height={84} bottom={56} />
  </Popup>
);
