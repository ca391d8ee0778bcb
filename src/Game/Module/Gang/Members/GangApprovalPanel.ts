/*
 * Lists the applications held by GangMrg and sends back the player's answer to all of them at
 * once, together with the switch for joining without approval. Showing the panel asks for the
 * applications, and so does a notice of a new one. The rows are filled only when GangApplyChange
 * is heard, so `refresh` is the one place that draws them. The panel keeps no copy of the data.
 */
import { Command } from '#core/Net/Command';
import { GameClient } from '#core/Net/GameClient';
import { replyTo } from '#core/Net/replyTo';
import { UILayer } from '#core/UI/UILayer';
import { UIPopupPanel } from '#core/UI/UIPopupPanel';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { Toggle } from '#engine/Widgets/Toggle';
import { MrgEvent } from '../../../Manager/Event/MrgEvent';
import { GangMrg } from '../../../Manager/GangMrg';
import { ClaimCom, ClaimState } from '../../Coms/Button/ClaimCom';
import { GangApprovalItemCom } from './Com/GangApprovalItemCom';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    GangApprovalPanel: GangApprovalPanel;
  }
}

/** Those who would like to join the guild, and whether they need to ask. */
export class GangApprovalPanel extends UIPopupPanel {
  static override readonly RES = new UIViewRes('GangApprovalView', 'Gang', UILayer.TopLayer1);

  private readonly applicants = this.rows('root/list/view/content/Item', GangApprovalItemCom);
  private readonly tglAuto = this.part(Toggle, 'root/tglAuto');
  /**
   * Kept together so that `refresh` can open or lock both in one loop.
   */
  private readonly answers = [
    this.addCom(ClaimCom.create(this.node('root/btnRefuseAll'), () => this.answerAll(false))),
    this.addCom(ClaimCom.create(this.node('root/btnAgreeAll'), () => this.answerAll(true))),
  ];

  static {
    ClassUtils.register('GangApprovalPanel', this);
  }

  protected override onInit(): void {
    this.closeBy('root/btnClose');
    this.tglAuto.node.on(Toggle.Changed, this.onAutoHandler, this);
    this.follow(GangMrg.ins, MrgEvent.GangLeave, this.closeSelf);
    this.follow(GangMrg.ins, MrgEvent.GangApplyChange, this.refresh);
    this.follow(GameClient.ins, replyTo(Command.GangApplyNoticeResp), this.askAgain);
    this.follow(GameClient.ins, replyTo(Command.GangAutoApproveResp), this.showAuto);
  }

  protected override onShow(): void {
    GangMrg.ins.upApprove();
    this.showAuto();
  }

  /** Another officer may have changed it. */
  private showAuto(): void {
    // Without guild info the comparison is with undefined, so the toggle is off.
    this.tglAuto.checked = GangMrg.ins.info?.approve === 1;
  }

  /** There is a new application. */
  private askAgain(): void {
    GangMrg.ins.upApprove();
  }

  private refresh(): void {
    // A list that hasn't been loaded counts as empty: no rows, the empty hint is seen and both
    // buttons are locked.
    const applicants = GangMrg.ins.applys ?? [];
    this.applicants.fill(applicants);
    this.node('root/empty').active = applicants.length === 0;
    for (const button of this.answers) {
      button.setState(applicants.length > 0 ? ClaimState.Open : ClaimState.Locked);
    }
  }

  private answerAll(isAgreed: boolean): void {
    // The ids are read at the tap, so the answer covers the applications held then, even if the
    // rows were drawn earlier.
    const rids = (GangMrg.ins.applys ?? []).map(({ rid }) => rid);
    GangMrg.ins.approve(rids, isAgreed);
  }

  private onAutoHandler(): void {
    GangMrg.ins.setAutoJoin(this.tglAuto.checked);
  }
}
