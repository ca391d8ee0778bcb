import { AbsObject } from '#core/Base/AbsObject';
import { LangCfg } from '#core/Config/LangCfg';
import { TimeMrg } from '#core/Manager/TimeMrg';
import { GeneralTips } from '#core/Module/Tips/GeneralTips';
import { Command } from '#core/Net/Command';
import { GameClient } from '#core/Net/GameClient';
import type { BodyArguments, Replies, Requests } from '#core/Net/Protocol';
import { DateTimeUtils } from '#core/Utils/DateTimeUtils';
import { say } from '#core/Utils/say';
import { escapeMarkup } from '#engine/Text/markup';
import { ChapterCfg } from '../Config/ChapterCfg';
import { ConstantCfg } from '../Config/ConstantCfg';
import { ChapterId } from '../Config/Ids/ChapterId';
import { ChapterType } from '../Config/Ids/ChapterType';
import { Constant } from '../Config/Ids/Constant';
import { ItemId } from '../Config/Ids/ItemId';
import type { ChapterData } from '../Config/Item/ChapterData';
import { GangMembers } from '../Info/GangMembers';
import {
  type ContributionWay,
  type GangApplicant,
  type GangBargain,
  type GangBoss,
  type GangBossBox,
  type GangInfo,
  GangJob,
  type GangLogEntry,
  type GangMember,
  type GangRank,
  GUILD_PAUSE,
  type RoleGangState,
} from '../Protocol/Gang';
import { BagMrg } from './BagMrg';
import { MrgEvent } from './Event/MrgEvent';
import { PlayerMrg } from './PlayerMrg';

const Text = {
  Joined: 203190,
  Left: 203191,
} as const;

/** Milliseconds after an application until the player can apply to the same guild again. */
const APPLY_WAIT = 30_000;
/** The guild's day begins this many milliseconds after midnight. */
const DAY_DELAY = DateTimeUtils.Minute2Millisecond;

const BEFORE_LOGIN = -1;
const NO_STATE: RoleGangState = { gid: 0, qt: 0, adCb: 0, goldCb: 0, sweep: 0, bargain: 0, buy: 0, cheer: 0 };

/** The player's guild: its members and their rights, its daily activities, and the player's part in them. */
export class GangMrg extends AbsObject {
  /** The battle against the guild's boss. */
  static readonly Chapter = ChapterId.GuildBoss;
  /** The boss as screens show it, among the skins. */
  static readonly BossModel = '熔岩巨兽';
  /** The item that the guild's shop takes. */
  static readonly Currency = ItemId.GuildCoin;
  /** The item that stands for a box of the boss. */
  static BossBox = 0;

  private static _ins: GangMrg | null = null;

  private _id = BEFORE_LOGIN;
  private _icon = 1;
  private state = NO_STATE;
  private readonly membership = new GangMembers();

  info: GangInfo | null = null;
  applys: GangApplicant[] | null = null;
  /** When the player can apply again to each guild, by its id. */
  readonly myApplys = new Map<number, number>();
  logs: GangLogEntry[] | null = null;
  rank: GangRank | null = null;
  bargaInfo: GangBargain | null = null;
  bossInfo: GangBoss | null = null;
  bossBox: GangBossBox | null = null;

  /** Whether somebody has applied to join. */
  hasMemberApply = false;
  /** Whether the boss can be fought today. */
  hasGangChapter = false;
  redDotState = false;

  private chapter!: ChapterData;
  private nextDay = 0;
  /** Whether the data for the red dot is being requested, one part after the other. */
  private isAsking = false;

  static get ins(): GangMrg {
    return (GangMrg._ins ??= new GangMrg());
  }

  init(state: RoleGangState): void {
    GangMrg.BossBox = ConstantCfg.ins.getValue(Constant.GuildBossBox);
    this.chapter = ChapterCfg.ins.getData(GangMrg.Chapter)!;
    this._id = BEFORE_LOGIN;
    this._icon = 1;
    this.membership.sort = 1;
    this.hasGangChapter = false;
    this.setState(state);
    this.listen();
    this.askAnew();
    this.beginDay();
  }

  /** The data may have changed while there was no connection. The player's rights depend on the members. */
  private askAnew(): void {
    this.upMember();
    if (this.info) this.upInfo();
  }

  private listen(): void {
    const client = GameClient.ins;
    client.onNetCmd(Command.RoleGangChangeResp, this.onState, this);
    client.onNetCmd(Command.GangContributeResp, this.onState, this);
    client.onNetCmd(Command.GangInfoResp, this.onInfo, this);
    client.onNetCmd(Command.GangMemberResp, this.onMembers, this);
    client.onNetCmd(Command.GangCreateResp, this.onCreate, this);
    client.onNetCmd(Command.GangDisbandResp, this.onDisband, this);
    client.onNetCmd(Command.GangApplyResp, this.onMyApply, this);
    client.onNetCmd(Command.GangApplyListResp, this.onApplyList, this);
    client.onNetCmd(Command.GangApplyNoticeResp, this.onApplyNotice, this);
    client.onNetCmd(Command.GangApproveResp, this.upApprove, this);
    client.onNetCmd(Command.GangJoinResp, this.onJoin, this);
    client.onNetCmd(Command.GangQuitResp, this.onQuit, this);
    client.onNetCmd(Command.GangRenameResp, this.onRename, this);
    client.onNetCmd(Command.GangNoticeResp, this.upInfo, this);
    client.onNetCmd(Command.GangAppointResp, this.onAppoint, this);
    client.onNetCmd(Command.GangAutoApproveResp, this.onAutoApprove, this);
    client.onNetCmd(Command.GangIconResp, this.onIcon, this);
    client.onNetCmd(Command.GangImpeachResp, this.onImpeach, this);
    client.onNetCmd(Command.GangLevelExpResp, this.onLevelExp, this);
    client.onNetCmd(Command.GangLogResp, this.onLog, this);
    client.onNetCmd(Command.GangBargainInfoResp, this.onBargain, this);
    client.onNetCmd(Command.GangBossInfoResp, this.onBoss, this);
    client.onNetCmd(Command.GangBossBoxRecordResp, this.onBossBoxRecord, this);
    client.onNetCmd(Command.GangBossBoxResp, this.upBossBox, this);
    client.onNetCmd(Command.GangRankResp, this.onRank, this);
    PlayerMrg.ins.on(MrgEvent.TimesChange, this.checkRedDot, this);
    BagMrg.ins.addCountEvent(this.chapter.timesCost[0][0], this.checkRedDot, this);
    TimeMrg.timer.add(this.upBargainTime, this, 1);
  }

  // The player's part

  /** The guild's id; 0 without one. */
  get id(): number {
    return this._id;
  }

  get icon(): number {
    return this._icon;
  }

  /** Contributions made today: by video, and paid ones. */
  get dayAdsTimes(): number {
    return this.state.adCb;
  }

  get dayGoldTimes(): number {
    return this.state.goldCb;
  }

  get dayBargainTimes(): number {
    return this.state.bargain;
  }

  get dayBuyTimes(): number {
    return this.state.buy;
  }

  get dayCheerTimes(): number {
    return this.state.cheer;
  }

  get freeContributionsLeft(): number {
    return ConstantCfg.ins.getValue(Constant.FreeGuildContributions) - this.dayAdsTimes;
  }

  get canBargain(): boolean {
    return this.dayBargainTimes === 0;
  }

  get canCheer(): boolean {
    return this.dayCheerTimes === 0;
  }

  /** Whether the boss can be swept. */
  get canSweep(): boolean {
    return this.state.sweep > 0;
  }

  get isMember(): boolean {
    return this._id > 0;
  }

  get canCreateOrApply(): boolean {
    return !this.isMember && TimeMrg.serverTime - this.state.qt >= GUILD_PAUSE;
  }

  private setState(state: RoleGangState): void {
    this.myApplys.clear();
    const isFirst = this.state === NO_STATE;
    const { gid: last } = this.state;
    this.state = state;
    this._id = state.gid;
    if (this._id !== last) this.forgetGuild();
    // Members expelled while offline learn it from the next login.
    if (last > 0 && this._id === 0) this.emit(MrgEvent.GangLeave);
    // Also at a later login: the answer that let the player in may have been lost with the connection.
    if (this._id > 0 && last === 0 && !isFirst) {
      this.upMember();
      this.emit(MrgEvent.GangJoin);
    }
    this.emit(MrgEvent.GangInfoChange);
    this.checkRedDot();
  }

  /** Nothing of a former guild may be shown as the new one's, and no office there gives rights here. */
  private forgetGuild(): void {
    this.membership.forget();
    this.info = null;
    this.applys = null;
    this.logs = null;
    this.bargaInfo = null;
    this.bossInfo = null;
    this.bossBox = null;
    this.hasMemberApply = false;
    this.isAsking = true;
  }

  private onState({ gang }: Replies[Command.RoleGangChangeResp]): void {
    this.setState(gang);
  }

  // Members and rights

  /** In the chosen order; null until the server has sent them. */
  get members(): readonly GangMember[] | null {
    return this.membership.list;
  }

  get chairman(): GangMember | null {
    return this.membership.chairman;
  }

  get viceChairman(): readonly GangMember[] {
    return this.membership.viceChairman;
  }

  /** 1 shows the player first, -1 is the reverse. */
  get memberSortType(): 1 | -1 {
    return this.membership.sort;
  }

  get isChairman(): boolean {
    return this.job === GangJob.Chairman;
  }

  get isViceChairman(): boolean {
    return this.job === GangJob.ViceChairman;
  }

  get isElite(): boolean {
    return this.job === GangJob.Elite;
  }

  get canRename(): boolean {
    return this.isChairman;
  }

  get canEditNotice(): boolean {
    return this.job >= GangJob.ViceChairman;
  }

  get canApprove(): boolean {
    return this.job >= GangJob.Elite;
  }

  /** Whether the player may expel a member. */
  canExpel({ job }: GangMember): boolean {
    return this.job >= GangJob.ViceChairman && job < this.job;
  }

  /**
   * There are no rights before the first member list. An entry of another account that was played before does not
   * count.
   */
  private get job(): GangJob {
    const { own } = this.membership;
    return own?.rid === PlayerMrg.ins.rid ? own.job : GangJob.Member;
  }

  upMemberSortType(): void {
    this.membership.sort = this.membership.sort === 1 ? -1 : 1;
    this.arrangeMembers();
  }

  private arrangeMembers(): void {
    this.membership.arrange(PlayerMrg.ins.rid);
    if (this.info && this.members) this.info.mc = this.members.length;
    this.emit(MrgEvent.GangMemberChange);
  }

  private onMembers({ members }: Replies[Command.GangMemberResp]): void {
    this.membership.list = members;
    this.arrangeMembers();
  }

  private onJoin({ member }: Replies[Command.GangJoinResp]): void {
    if (this.membership.list) {
      this.membership.list.push(member);
      this.arrangeMembers();
    }
    tellOfOther(Text.Joined, member);
    if (!this.applys) return;
    const index = this.applys.findIndex(({ rid, si }) => rid === member.rid && si === member.si);
    if (index >= 0) {
      this.applys.splice(index, 1);
      this.emit(MrgEvent.GangApplyChange);
    }
    this.checkRedDot();
  }

  /** Players hear this about themselves only if they were expelled. */
  private onQuit({ member }: Replies[Command.GangQuitResp]): void {
    if (member.rid === PlayerMrg.ins.rid) GeneralTips.show(say('您已被请离公会'));
    tellOfOther(Text.Left, member);
    const { list } = this.membership;
    if (!list?.length) return;
    this.membership.list = list.filter(({ rid }) => rid !== member.rid);
    this.arrangeMembers();
  }

  private onAppoint({ list }: Replies[Command.GangAppointResp]): void {
    if (!this.members?.length) {
      this.upMember();
      return;
    }
    for (const { rid, job, on } of list) {
      const member = this.members.find(member => member.rid === rid);
      if (!member) continue;
      Object.assign(member, { job, on });
      if (member === this.membership.own) this.emit(MrgEvent.GangJobChange, job);
    }
    this.arrangeMembers();
    this.checkRedDot();
    // The name of the chairman, and since when they have been away, are part of the guild's data.
    if (this.info && list.some(({ job }) => job === GangJob.Chairman)) this.upInfo();
  }

  // Requests

  private sendAsMember<C extends keyof Requests>(command: C, ...body: BodyArguments<C>): void {
    if (this.isMember) GameClient.ins.send(command, ...body);
  }

  upInfo(): void {
    this.sendAsMember(Command.GangInfoReq);
  }

  upMember(): void {
    this.sendAsMember(Command.GangMemberReq);
  }

  upApprove(): void {
    if (this.canApprove) GameClient.ins.send(Command.GangApplyListReq);
  }

  upLog(): void {
    this.sendAsMember(Command.GangLogReq);
  }

  upRank(): void {
    this.sendAsMember(Command.GangRankReq);
  }

  upBargain(): void {
    this.sendAsMember(Command.GangBargainInfoReq);
  }

  upBoss(): void {
    this.sendAsMember(Command.GangBossInfoReq);
  }

  upBossBox(): void {
    this.sendAsMember(Command.GangBossBoxRecordReq);
  }

  create(name: string, icon: number, approve: boolean, notice: string): void {
    if (this.isMember) return;
    GameClient.ins.send(Command.GangCreateReq, { name, icon, approve: approve ? 1 : 0, notice });
  }

  apply(gids: readonly number[]): void {
    if (!this.isMember) GameClient.ins.send(Command.GangApplyReq, { gids });
  }

  approve(rids: readonly number[], agree: boolean): void {
    if (this.canApprove) GameClient.ins.send(Command.GangApproveReq, { rids, reply: agree ? 1 : 0 });
  }

  /** Sets whether everybody who applies is accepted at once. */
  setAutoJoin(isOn: boolean): void {
    const approve = isOn ? 1 : 0;
    if (!this.canApprove || this.info?.approve === approve) return;
    // The switch on the screen reads it before the reply.
    if (this.info) this.info.approve = approve;
    GameClient.ins.send(Command.GangAutoApproveReq, { approve });
  }

  setIcon(icon: number): void {
    if (!this.canEditNotice || icon === this._icon) return;
    GameClient.ins.send(Command.GangIconReq, { icon });
    this.emit(MrgEvent.GangIconChange);
  }

  editNotice(notice: string): void {
    if (this.canEditNotice) GameClient.ins.send(Command.GangNoticeReq, { notice });
  }

  rename(name: string): void {
    if (this.isChairman) GameClient.ins.send(Command.GangRenameReq, { name });
  }

  transferChairman(rid: number): void {
    this.appoint(rid, GangJob.Chairman);
  }

  appointViceChairman(rid: number): void {
    this.appoint(rid, GangJob.ViceChairman);
  }

  appointMember(rid: number): void {
    this.appoint(rid, GangJob.Member);
  }

  private appoint(rid: number, job: GangJob): void {
    if (this.isChairman) GameClient.ins.send(Command.GangAppointReq, { rid, job });
  }

  kick(rid: number): void {
    if (this.isChairman || this.isViceChairman) GameClient.ins.send(Command.GangKickReq, { rid });
  }

  impeach(): void {
    if (this.isMember && !this.isChairman) GameClient.ins.send(Command.GangImpeachReq);
  }

  leave(): void {
    this.sendAsMember(Command.GangLeaveReq);
  }

  contribute(t: ContributionWay): void {
    this.sendAsMember(Command.GangContributeReq, { t });
  }

  bargain(): void {
    this.sendAsMember(Command.GangBargainReq);
  }

  bargainBuy(): void {
    this.sendAsMember(Command.GangBargainBuyReq);
  }

  bossCheer(): void {
    this.sendAsMember(Command.GangBossCheerReq);
  }

  receiveBossBox(): void {
    this.sendAsMember(Command.GangBossBoxReq);
  }

  // The guild

  private onInfo({ gang }: Replies[Command.GangInfoResp]): void {
    this.info = gang;
    this._icon = gang.icon;
    this.askOn();
    this.emit(MrgEvent.GangInfoChange);
    this.checkRedDot();
  }

  /** That the player is now a member comes with the player's state. */
  private onCreate(): void {
    this.emit(MrgEvent.GangCreate);
  }

  private onDisband({ gid }: Replies[Command.GangDisbandResp]): void {
    if (gid === this._id) GeneralTips.show(say('公会已被解散'));
  }

  private onRename({ gid, name }: Replies[Command.GangRenameResp]): void {
    if (gid !== this._id || !this.info) return;
    this.info.name = name;
    this.emit(MrgEvent.GangNameChange);
  }

  private onAutoApprove({ approve }: Replies[Command.GangAutoApproveResp]): void {
    if (this.info) this.info.approve = approve;
  }

  private onIcon({ icon }: Replies[Command.GangIconResp]): void {
    this._icon = icon;
    this.emit(MrgEvent.GangIconChange);
  }

  private onImpeach({ impTime }: Replies[Command.GangImpeachResp]): void {
    if (this.info) this.info.impTime = impTime;
  }

  private onLevelExp({ exp, lv, wcb }: Replies[Command.GangLevelExpResp]): void {
    if (!this.info) return;
    Object.assign(this.info, { exp, lv, wcb });
    this.emit(MrgEvent.GangInfoChange);
  }

  private onLog({ list }: Replies[Command.GangLogResp]): void {
    this.logs = list;
    this.emit(MrgEvent.GangLogChange);
  }

  private onRank(rank: GangRank): void {
    this.rank = rank;
    if (this.info) this.info.myRank = rank.my;
    this.emit(MrgEvent.GangRankChange);
  }

  // Applications

  private onMyApply({ gids }: Replies[Command.GangApplyResp]): void {
    for (const gid of gids) this.myApplys.set(gid, TimeMrg.serverTime + APPLY_WAIT);
    this.emit(MrgEvent.GangMyApplyChange);
  }

  private onApplyList({ list }: Replies[Command.GangApplyListResp]): void {
    this.applys = list;
    this.emit(MrgEvent.GangApplyChange);
    this.isAsking = false;
    this.hasMemberApply = list.length > 0;
    this.checkRedDot();
  }

  private onApplyNotice(): void {
    this.hasMemberApply = true;
    this.checkRedDot();
  }

  // Bargain and boss

  private onBargain(bargain: GangBargain): void {
    this.bargaInfo = bargain;
    this.emit(MrgEvent.BargainChange);
    this.checkRedDot();
  }

  private onBoss(boss: GangBoss): void {
    this.bossInfo = boss;
    this.emit(MrgEvent.GangBossInfoChange);
    if (this.isMember && this.isAsking) this.upBossBox();
    else this.checkRedDot();
  }

  private onBossBoxRecord(record: GangBossBox): void {
    this.bossBox = record;
    if (this.bossInfo) this.bossInfo.box = record.box;
    this.emit(MrgEvent.GangBossBoxChange);
    if (this.isAsking) {
      if (this.isChairman || this.isViceChairman) this.upApprove();
      else this.isAsking = false;
    }
    this.checkRedDot();
  }

  // The guild's day

  /** Once a day, the data for the red dot is requested: the boss, its boxes, and the applications. */
  private beginDay(): void {
    this.nextDay = DateTimeUtils.getNextDayZero(TimeMrg.serverTime) + DAY_DELAY;
    this.isAsking = true;
    this.askOn();
  }

  private askOn(): void {
    if (this.isAsking) this.upBoss();
  }

  /** Announces how long the guild's day still lasts; called every second. */
  upBargainTime(): void {
    if (!this.isMember) return;
    if (TimeMrg.serverTime >= this.nextDay) this.beginDay();
    this.emit(MrgEvent.BargainTimeChange, this.nextDay - TimeMrg.serverTime);
  }

  checkRedDot(): void {
    this.hasGangChapter = this.isMember && this.canFightBoss();
    this.redDotState = this.isMember && Object.values(this.duties).includes(true);
    this.emit(MrgEvent.RedDotStateChange);
  }

  private canFightBoss(): boolean {
    const { timesCost, times } = this.chapter;
    const isPayable = BagMrg.ins.checkUseItems(timesCost, false);
    return isPayable || times > PlayerMrg.ins.getDungeonTimes(ChapterType.GuildBoss);
  }

  /** Where in the hall something waits for the player. */
  get duties() {
    const { bossInfo } = this;
    return {
      member: (this.isChairman || this.isViceChairman) && this.hasMemberApply,
      boss: this.hasGangChapter || (bossInfo !== null && (this.canCheer || bossInfo.box > 0)),
      contribute: this.freeContributionsLeft > 0,
      bargain: this.canBargain,
    };
  }
}

function tellOfOther(text: number, { rid, name }: GangMember): void {
  if (rid === PlayerMrg.ins.rid) return;
  GeneralTips.show(LangCfg.ins.getContent(text, { n: escapeMarkup(name) }));
}
