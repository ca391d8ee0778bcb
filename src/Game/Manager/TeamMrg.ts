import { AbsObject } from '#core/Base/AbsObject';
import { TimeMrg } from '#core/Manager/TimeMrg';
import { UIMrg } from '#core/Manager/UIMrg';
import { GeneralTips } from '#core/Module/Tips/GeneralTips';
import { Command } from '#core/Net/Command';
import { GameClient } from '#core/Net/GameClient';
import type { Replies } from '#core/Net/Protocol';
import { say } from '#core/Utils/say';
import { ChapterCfg } from '../Config/ChapterCfg';
import { RecruitType, type TeamData, type TeamRecruit, type TeamTokenState } from '../Protocol/Team';
import { ChatMrg } from './ChatMrg';
import { MrgEvent } from './Event/MrgEvent';
import { PlayerMrg } from './PlayerMrg';

/** The player's team for a co-op chapter, teams that look for players, and the tokens of the day. */
export class TeamMrg extends AbsObject {
  private static _ins: TeamMrg | null = null;

  private _data: TeamData | null = null;
  private _token: TeamTokenState | null = null;
  private readonly _recruits: TeamRecruit[] = [];
  private _invitations: TeamRecruit[] = [];
  /** The role that the invitations are for. */
  private rid = 0;
  /** Whether the player has left since he last asked for a team. News of it may still be under way. */
  private hasLeft = false;

  static get ins(): TeamMrg {
    return (TeamMrg._ins ??= new TeamMrg());
  }

  init(token: TeamTokenState, isFirstLogin = false): void {
    this._token = token;
    // The player may have made a team on another device.
    if (isFirstLogin) this.hasLeft = false;
    // After a reconnect the player still has the team; after the login of another account it is somebody else's.
    const { rid } = PlayerMrg.ins;
    if (!this.isMember(rid)) this.dissolve();
    if (rid !== this.rid) this.clearinvitations();
    this.rid = rid;
    GameClient.ins.onNetCmd(Command.TeamChangeResp, this.onTeam, this);
    GameClient.ins.onNetCmd(Command.TeamRecruitResp, this.onRecruit, this);
    GameClient.ins.onNetCmd(Command.TeamKickedResp, this.onKicked, this);
    GameClient.ins.onNetCmd(Command.TeamDisbandResp, this.onDisband, this);
    GameClient.ins.onNetCmd(Command.TeamTokenDailyGiveResp, this.onToken, this);
    // After a lost connection the screen may be open.
    this.emit(MrgEvent.TeamTokenChange);
  }

  /** Null without a team. */
  get data(): TeamData | null {
    return this._data;
  }

  /** All that were announced publicly. */
  get recruits(): readonly TeamRecruit[] {
    return this._recruits;
  }

  /** Invitations that the player has not seen yet. */
  get invitations(): readonly TeamRecruit[] {
    return this._invitations;
  }

  get token(): TeamTokenState | null {
    return this._token;
  }

  /** Without a team everybody leads. */
  isLeader(rid: number): boolean {
    return this._data === null || this._data.leader === rid;
  }

  isMember(rid: number): boolean {
    return this._data !== null && hasMember(this._data, rid);
  }

  // Requests

  /** Makes a team for a chapter. */
  createrTeam(sid: number): void {
    if (this._data) return;
    this.hasLeft = false;
    GameClient.ins.send(Command.TeamCreateReq, { sid });
  }

  joinTeam(id: number, sid: number): void {
    if (this._data) return;
    this.hasLeft = false;
    if (isOpen(sid)) GameClient.ins.send(Command.TeamJoinReq, { id, sid });
    else GeneralTips.show(say('该副本还没有解锁'));
  }

  startBattle(): void {
    if (this._data) GameClient.ins.send(Command.TeamFbStartReq);
  }

  kickOut(rid: number): void {
    if (this._data) GameClient.ins.send(Command.TeamKickOutReq, { kid: rid });
  }

  leave(): void {
    this.hasLeft = true;
    if (!this._data) return;
    GameClient.ins.send(Command.TeamLeaveReq);
    this.dissolve();
  }

  /** Looks for a second player: among all, or among the given role ids. Returns whether the request was sent. */
  recruit(id: number, t: RecruitType, rids: readonly number[] = []): boolean {
    return this._data !== null && GameClient.ins.send(Command.TeamRecruitReq, { id, t, rids }) >= 0;
  }

  receiveToken(): void {
    if (this._token && this._token.nt < TimeMrg.serverTime) {
      GameClient.ins.send(Command.TeamTokenDailyGiveReq);
    }
  }

  /** Forgets the team; the server knows already. */
  dissolve(): void {
    this._data = null;
  }

  clearinvitations(): void {
    this._invitations = [];
  }

  // Packets of the server

  private onTeam(team: TeamData): void {
    if (!this._data && (this.hasLeft || UIMrg.isShowPanel('BattlePanel'))) {
      // The player has left the room, or gone into another battle, before the answer came.
      GameClient.ins.send(Command.TeamLeaveReq);
      return;
    }
    const { rid } = PlayerMrg.ins;
    const hasJoined = !this._data || (team.leader !== rid && hasMember(team, rid));
    this._data = team;
    this.emit(MrgEvent.TeamMemberChange);
    if (!hasJoined) return;
    this.emit(MrgEvent.JointTeam);
    UIMrg.show('MatchingPanel');
  }

  private onRecruit(recruit: TeamRecruit): void {
    if (recruit.t === RecruitType.Public) {
      this._recruits.push(recruit);
      ChatMrg.ins.addTeamMessage(recruit);
      this.emit(MrgEvent.RecruitChange, recruit);
    } else if (recruit.t === RecruitType.Invitation) {
      this._invitations.push(recruit);
      this.emit(MrgEvent.InvitationChange, recruit);
    }
  }

  private onKicked(): void {
    this.dissolve();
    UIMrg.close('MatchingPanel');
    GeneralTips.show(say('您已被请离队伍'));
  }

  private onDisband({ why = '' }: Replies[Command.TeamDisbandResp]): void {
    this.dissolve();
    this.emit(MrgEvent.TeamDisband, why);
  }

  private onToken({ teamToken }: Replies[Command.TeamTokenDailyGiveResp]): void {
    this._token = teamToken;
    this.emit(MrgEvent.TeamTokenChange);
  }
}

function hasMember(team: TeamData, roleId: number): boolean {
  return team.members.some(({ rid }) => rid === roleId);
}

/** Whether the player may fight in a chapter. */
function isOpen(sid: number): boolean {
  const chapter = ChapterCfg.ins.getData(sid);
  const { chapter: reached, curTeamFbId } = PlayerMrg.ins;
  return chapter !== null && reached.id >= chapter.chapterLimit && sid <= curTeamFbId;
}
