/*
 * Shows the guild's main data, its officers' seats and its member list, and leads to the popups
 * for managing them. `onShow` draws at once what GangMrg already holds and asks for fresh members
 * at most once in a set time. Afterwards the manager's events redraw the parts concerned. Every
 * redraw of info or members ends in `upJob`, which fits buttons and open popups to the player's
 * current rights.
 */
import { TimeMrg } from '#core/Manager/TimeMrg';
import { type PanelName, UIMrg } from '#core/Manager/UIMrg';
import { GeneralTips } from '#core/Module/Tips/GeneralTips';
import { GameSDK } from '#core/Sdks/GameSDK';
import { UILayer } from '#core/UI/UILayer';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { say } from '#core/Utils/say';
import { Label } from '#engine/Widgets/Label';
import { GangCfg } from '../../../Config/GangCfg';
import { MrgEvent } from '../../../Manager/Event/MrgEvent';
import { GangMrg } from '../../../Manager/GangMrg';
import { AbsGangRoomPanel } from '../AbsGangRoomPanel';
import { GuildSignCom } from '../Com/Hall/GuildSignCom';
import { GangChairmanItemCom } from './Com/GangChairmanItemCom';
import { GangMemberListCom } from './Com/GangMemberListCom';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    GangMemberPanel: GangMemberPanel;
  }
}

/** Milliseconds between two requests for the members. */
const UpMemberTime = 10_000;

/** The members of the guild with their officers, and the ways to all that is done by them. */
export class GangMemberPanel extends AbsGangRoomPanel {
  static override readonly RES = new UIViewRes('GangMemberView', 'Gang', UILayer.TopLayer);

  /**
   * Server time after which members may be requested again. Zero lets the first show send a
   * request.
   */
  private nextRequest = 0;
  private readonly list = this.addCom(GangMemberListCom.create(this.node('members/list')));
  private readonly chairman = this.addCom(GangChairmanItemCom.create(this.node('seats/Seat0')));
  private readonly viceChairmen = ['Seat1', 'Seat2'].map(name =>
    this.addCom(GangChairmanItemCom.create(this.node(`seats/${name}`))),
  );

  static {
    ClassUtils.register('GangMemberPanel', this);
  }

  protected override onInit(): void {
    super.onInit();
    this.addCom(GuildSignCom.create(this.node('info')));
    this.onClick('info/btnDetails', this.onTouchDetailsHandler);
    this.onClick('info/btnRename', this.onTouchRenameHandler);
    this.onClick('info/number/btnCopy', this.onTouchCopyHandler);
    this.onClick('info/btnNotice', this.onTouchNoticeHandler);
    this.onClick('members/btnSort', this.onTouchSortHandler);
    this.onClick('bottom/btnLog', this.onTouchLogHandler);
    this.onClick('bottom/btnApproval', this.onTouchApprovalHandler);
    this.onClick('bottom/btnManage', this.onTouchManageHandler);
    const guild = GangMrg.ins;
    this.follow(guild, MrgEvent.GangInfoChange, this.upInfos);
    this.follow(guild, MrgEvent.GangMemberChange, this.upMembers);
    this.follow(guild, MrgEvent.GangJobChange, this.upJob);
    this.follow(guild, MrgEvent.RedDotStateChange, this.onRedDotStateChangeHandler);
  }

  protected override onShow(): void {
    const { serverTime } = TimeMrg;
    // Only later times pass. A request at 50_000 sets the limit to 60_000: showing the panel at
    // 60_000 sends nothing, at 60_001 it asks again.
    if (serverTime > this.nextRequest) {
      this.nextRequest = serverTime + UpMemberTime;
      GangMrg.ins.upMember();
    }
    // These don't wait for the answer, so the panel shows the data at hand until an event brings
    // newer.
    this.onRedDotStateChangeHandler();
    this.upInfos();
    this.upMembers();
  }

  private upInfos(): void {
    const { info } = GangMrg.ins;
    if (!info) return;
    this.part(Label, 'info/number/txtId').text = String(info.gid);
    this.part(Label, 'info/txtNotice').text = info.notice;
    this.showCount();
    this.upJob();
  }

  private showCount(): void {
    // Counts by `info.mc` and not by the length of the member list, so the number is right before
    // the list has arrived.
    const { info } = GangMrg.ins;
    if (!info) return;
    // If the config has no row for the level, the count stands in for the limit: 12 members are
    // then shown as 12/12.
    const most = GangCfg.ins.getDataByLevel(info.lv)?.member ?? info.mc;
    this.part(Label, 'members/txtCount').text = say('公会成员（{n}/{most}）', { n: info.mc, most });
  }

  private upMembers(): void {
    const { members, chairman, viceChairman, memberSortType } = GangMrg.ins;
    this.list.setList(members ?? []);
    this.chairman.setData(chairman);
    // The loop runs over the two seats and not over the officers, so with one vice chairman the
    // second seat is given undefined.
    for (const [index, seat] of this.viceChairmen.entries()) seat.setData(viceChairman[index]);
    // The sort type serves directly as the vertical scale, so its sign decides which way the arrow
    // points.
    this.node('members/btnSort/imgArrow').scaleY = memberSortType;
    this.showCount();
    this.upJob();
  }

  /** Shows what the player's office allows. What was open and isn't allowed any more closes. */
  private upJob(): void {
    // Called on changes of office and also after each update of info or members, as these can
    // change the rights too.
    const { canRename, canApprove, canEditNotice } = GangMrg.ins;
    this.allow('info/btnRename', canRename, 'GangRenamePanel');
    this.allow('bottom/btnApproval', canApprove, 'GangApprovalPanel');
    this.allow('info/btnNotice', canEditNotice, 'GangNoticePanel');
    // The flag panel is opened from the manage menu and has no button here, so `allow` can't close
    // it.
    if (!canEditNotice) UIMrg.close('GangIconPanel');
    // Both menus pick their buttons only when shown. They are closed even if no right has changed,
    // so any update of info or members shuts an open menu.
    UIMrg.close('GangMemberMenuPanel');
    UIMrg.close('GangManageMenuPanel');
  }

  private allow(button: string, isAllowed: boolean, popup: PanelName): void {
    this.node(button).active = isAllowed;
    if (!isAllowed) UIMrg.close(popup);
  }

  private onRedDotStateChangeHandler(): void {
    this.node('bottom/btnApproval/reddot').active = GangMrg.ins.hasMemberApply;
  }

  // Where the buttons lead

  private onTouchDetailsHandler(): void {
    UIMrg.show('GangDetailsPanel');
  }

  private onTouchRenameHandler(): void {
    UIMrg.show('GangRenamePanel');
  }

  private onTouchCopyHandler(): void {
    // Copies the id as the label shows it. The tip appears only if the SDK reports success.
    const isCopied = GameSDK.setClipboardData(this.part(Label, 'info/number/txtId').text);
    if (isCopied) GeneralTips.show(say('复制公会编号成功'));
  }

  private onTouchNoticeHandler(): void {
    UIMrg.show('GangNoticePanel');
  }

  private onTouchSortHandler(): void {
    // Nothing is sorted here: the manager changes its order, and `upMembers` draws list and arrow
    // from it.
    GangMrg.ins.upMemberSortType();
  }

  private onTouchLogHandler(): void {
    UIMrg.show('GangLogPanel');
  }

  private onTouchApprovalHandler(): void {
    UIMrg.show('GangApprovalPanel');
  }

  private onTouchManageHandler(): void {
    // The button goes along as data, because the menu places itself beside it.
    UIMrg.show('GangManageMenuPanel', this.node('bottom/btnManage'));
  }
}
