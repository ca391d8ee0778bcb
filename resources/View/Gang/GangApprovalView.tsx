/*
 * Builds a popup that keeps the answers for one applicant inside the list's row and the answers
 * for everyone below the list, outside the scrolling area.
 */
import { Button, Empty, List, PersonRow, Popup, Toggle } from '#view';

/**
 * With right offsets of 16 and 132 the two buttons cover 16 to 124 and 132 to 240, just inside the
 * row's room of 244.
 */
const ANSWER = { width: 108, height: 64 } as const;

/** The applicants of the guild. */
export default (
  <Popup tall name="GangApprovalView" title="审批管理" width={660} height={940} close>
    <List name="list" width={588} height={640} top={72} gap={10} ground="#fbe9c8">
      <PersonRow width={576} room={244}>
        <Button name="btnRefuse" kind="red" label="拒绝" {...ANSWER} right={132} />
        <Button name="btnAgree" kind="green" label="同意" {...ANSWER} right={16} />
      </PersonRow>
    </List>
    <Empty words="暂无申请" icon="friends" y={80} active={false} />
    <Toggle name="tglAuto" label="玩家无需审批，可自动加入" left={62} bottom={148} />
    <Button name="btnRefuseAll" kind="red" label="全部拒绝" width={230} height={82} x={-130} bottom={50} />
    <Button name="btnAgreeAll" kind="green" label="全部通过" width={230} height={82} x={130} bottom={50} />
  </Popup>
);
