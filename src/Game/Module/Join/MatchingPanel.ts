import { UIMrg } from '#core/Manager/UIMrg';
import { GeneralTips } from '#core/Module/Tips/GeneralTips';
import { Command } from '#core/Net/Command';
import { GameClient } from '#core/Net/GameClient';
import { UILayer } from '#core/UI/UILayer';
import { UIPanel } from '#core/UI/UIPanel';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { ComUtils } from '#core/Utils/ComUtils';
import { say } from '#core/Utils/say';
import { Button } from '#engine/Widgets/Button';
import { Label } from '#engine/Widgets/Label';
import { ChapterCfg } from '../../Config/ChapterCfg';
import type { ChapterData } from '../../Config/Item/ChapterData';
import { MrgEvent } from '../../Manager/Event/MrgEvent';
import { PlayerMrg } from '../../Manager/PlayerMrg';
import { SceneMrg } from '../../Manager/SceneMrg';
import { TeamMrg } from '../../Manager/TeamMrg';
import { InvitationMode } from '../Chat/Vo/InvitationMode';
import { TeamItemCom } from './Com/TeamItemCom';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    MatchingPanel: MatchingPanel;
  }
}

/** The way out, and where it stands: a member has no button to start with above it. */
const CANCEL = { label: '取消', y: -503 };
const LEAVE = { label: '退队', y: -360 };
/** The requests after which the battle opens. */
const CALLS = [Command.TeamFbStartReq, Command.EnterSceneReq] as const;

/**
 * The room in which a team for co-op gathers. Shown with a chapter it makes a team; without one the player has come into
 * somebody's team. The battle begins when the server calls both.
 */
export class MatchingPanel extends UIPanel<ChapterData> {
  static override readonly RES = new UIViewRes('MatchingView', 'Joint', UILayer.TopLayer);

  private readonly captain = this.addCom(TeamItemCom.create(this.node('root/self')));
  private readonly partner = this.addCom(TeamItemCom.create(this.node('root/team')));
  private readonly btnBattle = this.part(Button, 'root/btnBattle');

  static {
    ClassUtils.register('MatchingPanel', this);
  }

  protected override onInit(): void {
    this.onClick('root/btnBattle', this.onTouchBattleHandler);
    this.onClick('root/btnInvitation', this.onTouchInvitationHandler);
    this.onClick('root/btnCancel', this.onTouchCancelHandler);
    this.follow(TeamMrg.ins, MrgEvent.TeamMemberChange, this.refresh);
    this.follow(TeamMrg.ins, MrgEvent.TeamDisband, this.onDisband);
  }

  protected override onShow(): void {
    const chapter = this.getData();
    if (chapter) TeamMrg.ins.createrTeam(chapter.id);
    this.refresh();
  }

  private refresh(): void {
    const team = TeamMrg.ins.data;
    if (team) SceneMrg.ins.prepare(ChapterCfg.ins.getData(team.sid)!);
    const captain = team?.members.find(({ rid }) => rid === team.leader) ?? null;
    const partner = team?.members.find(({ rid }) => rid !== team.leader) ?? null;
    this.captain.setData(captain);
    this.partner.setData(partner);
    this.node('root/free').active = partner === null;
    this.btnBattle.interactable = partner !== null;
    ComUtils.setGray(this.btnBattle.node, !partner);
    this.showRights(TeamMrg.ins.isLeader(PlayerMrg.ins.rid), partner !== null);
  }

  private showRights(isLeader: boolean, hasPartner: boolean): void {
    const { label, y } = isLeader ? CANCEL : LEAVE;
    this.btnBattle.node.active = isLeader;
    this.node('root/btnInvitation').active = isLeader && !hasPartner;
    this.node('root/btnCancel').y = y;
    this.part(Label, 'root/btnCancel/Background/Label').text = say(label);
    this.partner.setCaptain(isLeader);
  }

  private onTouchBattleHandler(): void {
    if (this.btnBattle.interactable) TeamMrg.ins.startBattle();
    else GeneralTips.show(say('请邀请队友'));
  }

  private onTouchInvitationHandler(): void {
    UIMrg.show('InvitationPanel', InvitationMode.Invite);
  }

  private onTouchCancelHandler(): void {
    // The battle is on its way. Who left now would have paid for it, and be alone in it.
    if (CALLS.some(call => GameClient.ins.isPending(call))) return;
    TeamMrg.ins.leave();
    this.leave();
  }

  private onDisband(why: string): void {
    if (why) GeneralTips.show(say(why));
    this.leave();
  }

  private leave(): void {
    UIMrg.close(this);
  }
}
