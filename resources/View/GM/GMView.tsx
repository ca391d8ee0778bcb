import { Button, Column, Input, Popup, Row } from '#view';

/** Shortcuts for testers. */
export default (
  <Popup name="GMView" width={560} height={680} close>
    <Column name="layout" width={440} gap={16} align="center" top={60}>
      <Button name="btnReset" kind="red" label="重置账号" width={300} />
      <Button name="btnAddVit" kind="green" label="加体力" width={300} />
      <Button name="btnAddMoney" label="加金币" width={300} />
      <Button name="btnAddDiamond" kind="blue" label="加钻石" width={300} />
      <Button name="btnNoAd" kind="purple" label="去广告" width={300} />
      <Row name="layout2" height={80} gap={12} align="center">
        <Input name="txtEditBox" width={270} />
        <Button name="btnJump" label="跳章节" width={150} height={64} />
      </Row>
    </Column>
  </Popup>
);
