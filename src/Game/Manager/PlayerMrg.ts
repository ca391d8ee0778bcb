import { App } from '#core/App';
import { AbsObject } from '#core/Base/AbsObject';
import { GlobalEvent } from '#core/Base/GlobalEvent';
import { GlobalEventMrg } from '#core/Base/GlobalEventMrg';
import { InfoEvent } from '#core/Info/InfoEvent';
import type { SaveableManager } from '#core/Manager/DataMrg';
import { TimeMrg } from '#core/Manager/TimeMrg';
import { UIMrg } from '#core/Manager/UIMrg';
import { Command } from '#core/Net/Command';
import { GameClient } from '#core/Net/GameClient';
import type { Replies } from '#core/Net/Protocol';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { ChapterCfg } from '../Config/ChapterCfg';
import { ChapterRoundCfg } from '../Config/ChapterRoundCfg';
import { ConstantCfg } from '../Config/ConstantCfg';
import { GuideCfg } from '../Config/GuideCfg';
import { ChapterType } from '../Config/Ids/ChapterType';
import { Constant } from '../Config/Ids/Constant';
import type { ChapterData } from '../Config/Item/ChapterData';
import type { ChapterRoundData } from '../Config/Item/ChapterRoundData';
import type { FbTypeState } from '../Protocol/Battle';
import type { LoginRespData } from '../Protocol/Login';
import type { PowerState } from '../Protocol/Role';
import type { RedDotTab } from './controls';
import { MrgEvent } from './Event/MrgEvent';
import { PayMrg } from './PayMrg';

const START_POWER = 30;

/** The player's progress in one kind of dungeon, and how often it was used today. */
interface Dungeon {
  part: number;
  pass: number;
  sweep: number;
  times: number;
}

/** What the device keeps of the player. */
interface SavedPlayer {
  maxLoseRoundId: number;
  sweep: number;
  /** Completed guides, each with the value 1. */
  guides: Record<string, number>;
  sidebarCount: number;
  blockingTips: number;
  showStronger: number;
  showFirstPay: number;
}

/** The player's role: its identity, stamina and progress, and the hints that the player has seen. */
export class PlayerMrg extends AbsObject implements SaveableManager {
  private static _ins: PlayerMrg | null = null;

  private _rid = 0;
  private _name = '';
  private _head = 0;
  private _channel = '';
  private _serverId = 0;
  private _realServerId = 0;
  private _createTime = 0;

  private _power = START_POWER;
  private _powerRecoverTime = 0;
  private _moneyBuyPowerCount = 0;
  private _adBuyPowerCount = 0;

  private _chapter!: ChapterData;
  private _maxRound: ChapterRoundData | null = null;
  /** The last new wave that was cleared. The server does not know it if the connection was lost then. */
  private cleared: ChapterRoundData | null = null;
  private takenBoxes = new Set<number>();
  private readonly dungeons: ReadonlyMap<number, Dungeon>;
  private _curTeamFbId = 0;

  private saved!: SavedPlayer;

  /** The player wants to buy missing recruit tickets without being asked again. */
  lotteryTip = false;
  private hasSeenLotteryTip = false;

  private redDotState = false;
  private tab: RedDotTab | null = null;

  static {
    ClassUtils.register('PlayerMrg', this);
  }

  static get ins(): PlayerMrg {
    return (PlayerMrg._ins ??= new PlayerMrg());
  }

  /** Whether there is a player yet; asking for `ins` would need the tables. */
  static isInst(): boolean {
    return PlayerMrg._ins !== null;
  }

  constructor() {
    super();
    const firstParts = [...ChapterCfg.ins.dungeons].map(([type, rows]) => [type, rows[0].part] as const);
    this.dungeons = new Map(firstParts.map(([type, part]) => [type, { part, pass: 0, sweep: 0, times: 0 }]));
    this.reset();
  }

  private reset(): void {
    this._createTime = TimeMrg.serverTime;
    this._power = START_POWER;
    this._powerRecoverTime = 0;
    this._chapter = ChapterCfg.ins.getData(1)!;
    this._maxRound = null;
    this.takenBoxes.clear();
    this.saved = {
      maxLoseRoundId: 0,
      sweep: 0,
      guides: {},
      sidebarCount: 1,
      blockingTips: 1,
      showStronger: 0,
      showFirstPay: 0,
    };
    this.resetDay();
  }

  /** Restores everything that can be used once a day. */
  private resetDay(): void {
    this.saved.sweep = ConstantCfg.ins.getValue(Constant.Sweeps);
    this._moneyBuyPowerCount = ConstantCfg.ins.getValue(Constant.PowerForDiamonds);
    this._adBuyPowerCount = ConstantCfg.ins.getValue(Constant.PowerForVideos);
    for (const dungeon of this.dungeons.values()) {
      dungeon.sweep = 0;
      dungeon.times = 0;
    }
    this.emit(MrgEvent.TimesChange);
  }

  init(reply: LoginRespData): void {
    if (reply.rid !== this._rid) this.cleared = null;
    this._rid = reply.rid;
    this._channel = reply.channel;
    this._name = reply.name;
    this._head = reply.head;
    this._serverId = reply.si;
    this._realServerId = reply.rsi;
    this._createTime = reply.createTime;
    this.setPower(reply.power);

    for (const state of reply.fb.tl) this.setProgress(state);
    if (reply.fb.maxRound > 0) this._maxRound = ChapterRoundCfg.ins.getData(reply.fb.maxRound);
    this.takenBoxes = new Set(reply.fb.raws);

    this.emit(MrgEvent.ChapterChange);
    this.emit(MrgEvent.TimesChange);
    this.emit(MrgEvent.DungeonChange);
    this.emit(MrgEvent.PlayerNameChange);
    this.emit(MrgEvent.PlayerHeadChange);
    GameClient.ins.onNetCmd(Command.PowerChangeResp, this.onPowerChange, this);
    GameClient.ins.onNetCmd(Command.RoundBoxResp, this.onRoundBox, this);
    GameClient.ins.onNetCmd(Command.FbTypeInfoResp, this.onTypeInfo, this);
    this.checkRedDot();
    this.nextRound(this.cleared);
  }

  // Identity

  get rid(): number {
    return this._rid;
  }

  get name(): string {
    return this._name;
  }

  get head(): number {
    return this._head;
  }

  /** The code of the channel through which the player came; it chooses the products on sale. */
  get channel(): string {
    return this._channel;
  }

  get serverId(): number {
    return this._serverId;
  }

  /** The server on which the role was made. */
  get realServerId(): number {
    return this._realServerId;
  }

  get createTime(): number {
    return this._createTime;
  }

  /** The role's age in calendar days; the day on which it was made is the first. */
  get existDay(): number {
    return dayNumber(TimeMrg.serverTime) - dayNumber(this._createTime) + 1;
  }

  setName(name: string): void {
    if (name === this._name) return;
    GameClient.ins.onNetCmd(Command.RenameResp, this.onRename, this);
    GameClient.ins.send(Command.RenameReq, { name });
  }

  private onRename({ name }: Replies[Command.RenameResp]): void {
    GameClient.ins.offNetCmd(Command.RenameResp, this.onRename, this);
    this._name = name;
    this.emit(MrgEvent.PlayerNameChange);
  }

  setHead(head: number): void {
    if (head === this._head) return;
    GameClient.ins.onNetCmd(Command.HeadIconResp, this.onHeadIcon, this);
    GameClient.ins.send(Command.HeadIconReq, { head });
  }

  private onHeadIcon({ head }: Replies[Command.HeadIconResp]): void {
    GameClient.ins.offNetCmd(Command.HeadIconResp, this.onHeadIcon, this);
    this._head = head;
    this.emit(MrgEvent.PlayerHeadChange);
  }

  // Stamina

  get power(): number {
    return this._power;
  }

  /** The server's time at which the next point comes back. */
  get powerRecoverTime(): number {
    return this._powerRecoverTime;
  }

  /** Purchases with diamonds that are left today. */
  get moneyBuyPowerCount(): number {
    return this._moneyBuyPowerCount;
  }

  /** Purchases by video that are left today. */
  get adBuyPowerCount(): number {
    return this._adBuyPowerCount;
  }

  private setPower({ v, bc, vc, it }: PowerState): void {
    this._power = v;
    this._moneyBuyPowerCount = ConstantCfg.ins.getValue(Constant.PowerForDiamonds) - bc;
    this._adBuyPowerCount = ConstantCfg.ins.getValue(Constant.PowerForVideos) - vc;
    this._powerRecoverTime = it;
    this.emit(InfoEvent.CountChanged);
    this.emit(InfoEvent.PowerChanged);
  }

  private onPowerChange({ power }: Replies[Command.PowerChangeResp]): void {
    this.setPower(power);
  }

  // The main story

  /** The chapter that the player has reached. */
  get chapter(): ChapterData {
    return this._chapter;
  }

  /** The furthest wave that was cleared. */
  get maxRound(): ChapterRoundData | null {
    return this._maxRound;
  }

  /** A wave was cleared; those of the main story are kept. False when there was none. */
  nextRound(round: ChapterRoundData | null, chapterType: number = ChapterType.Main): boolean {
    if (!round) return false;
    if (chapterType === ChapterType.Main && round.id > (this._maxRound?.id ?? 0)) {
      this.cleared = round;
      this.reach(round);
      GameClient.ins.send(Command.FbMaxRoundReq, { maxRound: round.id });
    }
    return true;
  }

  /** Moves the player up to a chapter, with everything before it cleared. */
  openChapter(id: number): void {
    const chapter = ChapterCfg.ins.getData(id);
    if (!chapter || this._chapter.id >= id) return;
    this._chapter = chapter;
    const last = ChapterRoundCfg.ins.getDataByChapter(id).at(-1);
    if (last) this.reach(last);
  }

  private reach(round: ChapterRoundData): void {
    this._maxRound = round;
    this.checkRedDot();
    this.emit(InfoEvent.AwardChanged);
  }

  /** The furthest wave in which the player was beaten. */
  get maxLoseRoundId(): number {
    return this.saved.maxLoseRoundId;
  }

  set maxLoseRoundId(id: number) {
    this.saved.maxLoseRoundId = id;
  }

  // The boxes of the waves

  /** Whether the box of a wave was taken. */
  getChapterAwardState(roundId: number): boolean {
    return this.takenBoxes.has(roundId);
  }

  /** Whether a box waits in a chapter. */
  checkChapterRedDotState(chapterId: number): boolean {
    return ChapterRoundCfg.ins.getDataByChapter(chapterId).some(round => this.hasBox(round));
  }

  /** Asks for the box of a wave, or for all that wait with 0. */
  receiveChapterAward(roundId: number): void {
    const isReached = this._maxRound !== null && roundId <= this._maxRound.id;
    if (!isReached || this.takenBoxes.has(roundId)) return;
    GameClient.ins.send(Command.RoundBoxReq, { id: roundId });
  }

  private hasBox({ id, box }: ChapterRoundData): boolean {
    return this._maxRound !== null && id <= this._maxRound.id && box.length > 0 && !this.takenBoxes.has(id);
  }

  private onRoundBox({ raws }: Replies[Command.RoundBoxResp]): void {
    this.takenBoxes = new Set(raws);
    this.checkRedDot();
    this.emit(InfoEvent.AwardChanged);
  }

  setBind(tab: RedDotTab): void {
    this.tab = tab;
    tab.setReddot(this.redDotState);
  }

  checkRedDot(): void {
    const state = ChapterRoundCfg.ins.list.some(round => this.hasBox(round));
    if (state === this.redDotState) return;
    this.redDotState = state;
    this.tab?.setReddot(state);
  }

  // Dungeons and co-op, by type of chapter

  /** The part that is open. */
  getDungeonPart(type: number): number {
    return this.dungeons.get(type)?.part ?? 0;
  }

  /** The id of the highest part that was cleared. */
  getDungeonPass(type: number): number {
    return this.dungeons.get(type)?.pass ?? 0;
  }

  /** Free sweeps used today. */
  getDungeonSweep(type: number): number {
    return this.dungeons.get(type)?.sweep ?? 0;
  }

  /** Entries used today. */
  getDungeonTimes(type: number): number {
    return this.dungeons.get(type)?.times ?? 0;
  }

  /** The highest co-op chapter that is unlocked. */
  get curTeamFbId(): number {
    return this._curTeamFbId;
  }

  private setProgress({ t, sid, pid, sweep, times }: FbTypeState): void {
    if (t === ChapterType.Coop) this._curTeamFbId = sid;
    const chapter = ChapterCfg.ins.getData(sid);
    const dungeon = this.dungeons.get(t);
    if (chapter && t === ChapterType.Main) this._chapter = chapter;
    if (chapter && dungeon) Object.assign(dungeon, { part: chapter.part, pass: pid, sweep, times });
  }

  private onTypeInfo({ info }: Replies[Command.FbTypeInfoResp]): void {
    this.setProgress(info);
    this.emit(MrgEvent.ChapterChange);
    this.emit(MrgEvent.TimesChange);
    this.emit(MrgEvent.DungeonChange);
  }

  // Guides

  /** Whether the player has yet to go through a guide. */
  hasGuide(id: number): boolean {
    return App.OPEN_GUIDE && GuideCfg.ins.getGuide(id) !== null && this.saved.guides[id] !== 1;
  }

  showGuide(id: number): void {
    if (App.OPEN_GUIDE && GuideCfg.ins.getGuide(id)) UIMrg.show('GuidePanel', id);
  }

  guideComplete(id: number): void {
    if (GuideCfg.ins.getGuide(id)) this.saved.guides[id] = 1;
  }

  // Hints that come a limited number of times

  /** Hints about a blocked path that are left. */
  get blockingTips(): number {
    return this.saved.blockingTips;
  }

  set blockingTips(count: number) {
    this.saved.blockingTips = count;
  }

  /** After a lost battle: offers the first recharge once, and each day once a way to become stronger. */
  checkShowStrongerPanel(): void {
    if (!this.saved.showFirstPay && !PayMrg.ins.isFirstPay()) {
      this.saved.showFirstPay = 1;
      UIMrg.show('FirstRechargePanel');
    } else if (!this.saved.showStronger) {
      this.saved.showStronger = 1;
      UIMrg.show('StrongerPanel');
    }
  }

  set lotteryLoginTip(isShown: boolean) {
    this.hasSeenLotteryTip = isShown;
  }

  /** Whether missing recruit tickets are asked about before diamonds are spent on them. */
  isOpenLotteryTip(): boolean {
    return !(this.hasSeenLotteryTip && this.lotteryTip);
  }

  /** Rewards that are left for opening the game from the host's side bar. */
  get sidebarCount(): number {
    return this.saved.sidebarCount;
  }

  private onSidebarFinish(): void {
    if (this.saved.sidebarCount <= 0) return;
    this.saved.sidebarCount--;
    UIMrg.show('GainPanel', [ConstantCfg.ins.getValues(Constant.SidebarAward)!.slice(0, 2)]);
    if (this.saved.sidebarCount === 0) {
      GlobalEventMrg.off(GlobalEvent.SIDEBAR_FINISH, this.onSidebarFinish, this);
    }
    this.emit(InfoEvent.CountChanged);
  }

  // The save on the device

  setData(data?: Partial<SavedPlayer>): void {
    this.reset();
    this.saved = { ...this.saved, ...data };
    this.openChapter(ConstantCfg.ins.getValue(Constant.FirstChapter));
    this.checkRedDot();
    if (this.saved.sidebarCount > 0) {
      GlobalEventMrg.on(GlobalEvent.SIDEBAR_FINISH, this.onSidebarFinish, this);
    }
  }

  getData(): SavedPlayer {
    return this.saved;
  }

  newDay(): void {
    this.resetDay();
    this.saved.showStronger = 0;
    this.emit(InfoEvent.CountChanged);
    this.emit(InfoEvent.TimeChanged);
  }
}

/** Calendar days are counted, not spans: days can have 23 or 25 hours. */
function dayNumber(time: number): number {
  const date = new Date(time);
  return Math.round(Date.UTC(date.getFullYear(), date.getMonth(), date.getDate()) / 86_400_000);
}
