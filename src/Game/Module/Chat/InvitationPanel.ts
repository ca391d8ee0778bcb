import { UIMrg } from '#core/Manager/UIMrg';
import { GeneralTips } from '#core/Module/Tips/GeneralTips';
import { Command } from '#core/Net/Command';
import { GameClient } from '#core/Net/GameClient';
import type { Replies } from '#core/Net/Protocol';
import { replyTo } from '#core/Net/replyTo';
import { UIEvent } from '#core/UI/Event/UIEvent';
import type { UIComponent } from '#core/UI/UIComponent';
import { UILayer } from '#core/UI/UILayer';
import { UIPanel } from '#core/UI/UIPanel';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { ComUtils } from '#core/Utils/ComUtils';
import { say } from '#core/Utils/say';
import { Alignment } from '#engine/Widgets/Alignment';
import { Button } from '#engine/Widgets/Button';
import { MrgEvent } from '../../Manager/Event/MrgEvent';
import { FriendMrg } from '../../Manager/FriendMrg';
import { TeamMrg } from '../../Manager/TeamMrg';
import { RecruitType, type TeamRecruit } from '../../Protocol/Team';
import type { TabColors } from '../Coms/Button/TabButtonCom';
import { TabsCom } from '../Coms/Button/TabsCom';
import { type Invitable, InvitationItemCom1 } from './Com/Invitation/InvitationItemCom1';
import { InvitationItemCom2 } from './Com/Invitation/InvitationItemCom2';
import { InvitationMode } from './Vo/InvitationMode';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    InvitationPanel: InvitationPanel;
  }
}

enum Tab {
  Recommended,
  Friends,
}

const TAB_COLORS: TabColors = ['#4E4E60'];

/** Distances of the paper and its list to the window's edges. Tabs and buttons need room when the player invites. */
const ROOM = {
  [InvitationMode.Invite]: { top: 128, paper: 110, list: 125 },
  [InvitationMode.Received]: { top: 56, paper: 15, list: 30 },
};
const PAPER_EDGE = 14;

/** Finds a partner for the player's co-op team, or shows which teams would like to have the player. */
export class InvitationPanel extends UIPanel<InvitationMode> {
  static override readonly RES = new UIViewRes('InvitationView', 'Chat', UILayer.TopLayer2);

  private readonly tabs = this.addCom(
    TabsCom.create(this.node('root/tabs'), 'InvitationPanel', { others: TAB_COLORS, selected: TAB_COLORS }),
  );
  private readonly people = this.rows('root/scrollView/view/content/Item1', InvitationItemCom1);
  private readonly received = this.rows('root/scrollView/view/content/Item2', InvitationItemCom2);
  private readonly btnInvitation = this.part(Button, 'root/bottom/btnInvitation');

  static {
    ClassUtils.register('InvitationPanel', this);
  }

  protected override onInit(): void {
    this.tabs.on(UIEvent.Selected, this.ask, this);
    this.tabs.select(Tab.Recommended);
    this.closeBy('root/btnClose');
    this.onClick('root/bottom/btnInvitation', this.onTouchInviteAllHandler);
    this.onClick('root/bottom/btnRecruit', this.onTouchRecruitHandler);
    this.follow(TeamMrg.ins, MrgEvent.JointTeam, this.leave);
    this.follow(TeamMrg.ins, MrgEvent.TeamMemberChange, this.endInviting);
    this.follow(TeamMrg.ins, MrgEvent.TeamDisband, this.endInviting);
    this.follow(GameClient.ins, replyTo(Command.LoginResp), this.ask);
    this.follow(GameClient.ins, replyTo(Command.TeamRandRoleListResp), this.onRecommended);
    this.follow(GameClient.ins, replyTo(Command.FriendListResp), this.onFriends);
  }

  protected override onShow(): void {
    this.people.fill([]);
    this.received.fill([]);
    this.arrange();
    if (!this.isInviting) this.showInvitations(TeamMrg.ins.invitations);
    else if (this.tabs.selected === Tab.Recommended) this.ask();
    else this.tabs.select(Tab.Recommended);
  }

  private get isInviting(): boolean {
    return this.isShow && this.getData() === InvitationMode.Invite;
  }

  private arrange(): void {
    const { top, paper, list } = ROOM[this.getData() ?? InvitationMode.Invite];
    this.node('root/tabs').active = this.isInviting;
    this.node('root/bottom').active = this.isInviting;
    Object.assign(this.part(Alignment, 'root/30mibaidiban'), { top, bottom: paper });
    Object.assign(this.part(Alignment, 'root/scrollView'), { top: top + PAPER_EDGE, bottom: list });
  }

  private leave(): void {
    UIMrg.close(this);
  }

  // The player invites. Answers that come late belong to another tab, or to nobody.

  private ask(): void {
    if (!this.isInviting) return;
    this.showPeople([]);
    this.node('root/empty').active = false;
    if (this.tabs.selected === Tab.Recommended) GameClient.ins.send(Command.TeamRandRoleListReq);
    else FriendMrg.ins.refresh();
  }

  private onRecommended({ l }: Replies[Command.TeamRandRoleListResp]): void {
    if (this.isInviting && this.tabs.selected === Tab.Recommended) this.showPeople(l);
  }

  /** The friends' manager has heard the answer before. It tells nobody when there is no friend. */
  private onFriends(): void {
    if (!this.isInviting || this.tabs.selected !== Tab.Friends) return;
    this.showPeople(FriendMrg.ins.friends.filter(({ off }) => off <= 0));
  }

  private showPeople(people: readonly Invitable[]): void {
    this.people.fill(people);
    this.node('root/empty').active = people.length === 0;
    this.btnInvitation.interactable = people.length > 0;
    ComUtils.setGray(this.btnInvitation.node, people.length === 0);
  }

  private onTouchInviteAllHandler(): void {
    if (!this.btnInvitation.interactable) return;
    const online = this.people.items.filter(({ isOnline }) => isOnline).map(({ data }) => data.rid);
    if (online.length > 0) this.recruit(RecruitType.Invitation, online);
    this.leave();
  }

  private onTouchRecruitHandler(): void {
    if (this.recruit(RecruitType.Public, [])) GeneralTips.show(say('发布招募成功'));
    this.leave();
  }

  /** There is a partner now, or no team any more. */
  private endInviting(): void {
    if (this.isInviting && TeamMrg.ins.data?.members.length !== 1) this.leave();
  }

  private recruit(type: RecruitType, people: readonly number[]): boolean {
    const team = TeamMrg.ins.data;
    return team !== null && TeamMrg.ins.recruit(team.id, type, people);
  }

  // The player is invited. Every invitation is shown once.

  private showInvitations(invitations: readonly TeamRecruit[]): void {
    this.received.fill(invitations);
    for (const row of this.received.items) row.on(UIEvent.RemoveItem, this.onRefused, this);
    this.node('root/empty').active = false;
    TeamMrg.ins.clearinvitations();
  }

  private onRefused(row: UIComponent): void {
    const others = this.received.items.filter(item => item !== row).map(({ data }) => data);
    this.received.fill(others);
    if (others.length === 0) this.leave();
  }
}
