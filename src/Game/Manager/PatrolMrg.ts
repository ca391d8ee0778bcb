import { AbsObject } from '#core/Base/AbsObject';
import { GlobalEvent } from '#core/Base/GlobalEvent';
import { GlobalEventMrg } from '#core/Base/GlobalEventMrg';
import { Logger } from '#core/Base/Logger';
import { TimeMrg } from '#core/Manager/TimeMrg';
import { Command } from '#core/Net/Command';
import { GameClient } from '#core/Net/GameClient';
import type { Replies } from '#core/Net/Protocol';
import { DateTimeUtils } from '#core/Utils/DateTimeUtils';
import { ChapterCfg } from '../Config/ChapterCfg';
import { ConstantCfg } from '../Config/ConstantCfg';
import { Constant } from '../Config/Ids/Constant';
import type { ChapterData } from '../Config/Item/ChapterData';
import type { ItemAmount } from '../Info/ItemAmount';
import { type PatrolState, PatrolWay } from '../Protocol/Patrol';
import { MrgEvent } from './Event/MrgEvent';
import { PlayerMrg } from './PlayerMrg';
import { PrivilegeMrg } from './PrivilegeMrg';

/** The patrol: rewards that gather by themselves, at the rate of a chapter that was cleared. */
export class PatrolMrg extends AbsObject {
  private static _ins: PatrolMrg | null = null;

  /** Quick patrols a day that need a video, and those that do not. */
  readonly AdAmount = ConstantCfg.ins.getValue(Constant.Patrol, 1);
  readonly FreeAmount = ConstantCfg.ins.getValue(Constant.Patrol, 2);

  private quickUsed = 0;
  /** When the rewards were collected last. */
  private collectedAt = 0;
  /** The chapter whose rates are paid. */
  private chapter: ChapterData | null = null;

  private _time = 0;
  private _maxTime = ConstantCfg.ins.getValue(Constant.Patrol) * DateTimeUtils.Hour2Millisecond;
  private _awards: ItemAmount = [];

  static get ins(): PatrolMrg {
    return (PatrolMrg._ins ??= new PatrolMrg());
  }

  init(patrol?: PatrolState): void {
    Logger.debug('patrol', patrol);
    this.buildMaxTime();
    if (patrol) this.setState(patrol);
    else this.begin();
    this.gather();
    this.emit(MrgEvent.PatrolTimeChange);
    TimeMrg.timer.add(this.onSecond, this, 1);
    GlobalEventMrg.on(GlobalEvent.NewDay, this.newDay, this);
    GameClient.ins.onNetCmd(Command.PatrolAwardResp, this.onAward, this);
  }

  private setState({ qc, rt, chapter }: PatrolState): void {
    this.quickUsed = qc;
    this.collectedAt = rt;
    this.chapter = ChapterCfg.ins.getData(chapter);
  }

  private begin(): void {
    const { chapter } = PlayerMrg.ins;
    this.chapter = this.hasCleared ? ChapterCfg.ins.getLastChapter(chapter) : chapter;
    this.collectedAt = TimeMrg.serverTime;
    this._time = 0;
    this.newDay();
  }

  /** Nothing gathers before the first chapter is cleared. */
  private get hasCleared(): boolean {
    return PlayerMrg.ins.chapter.id > 1;
  }

  // What gathers

  /** Milliseconds for which rewards have gathered. */
  get time(): number {
    return this._time;
  }

  /** After so many milliseconds no more gather. */
  get maxTime(): number {
    return this._maxTime;
  }

  get awards(): ItemAmount {
    return this._awards;
  }

  getPatrolMaxHour(): number {
    return ConstantCfg.ins.getValue(Constant.Patrol) + PrivilegeMrg.ins.getPatrolAddHour();
  }

  /** The player's privileges have changed. */
  buildMaxTime(): void {
    this._maxTime = this.getPatrolMaxHour() * DateTimeUtils.Hour2Millisecond;
  }

  private onSecond(): void {
    if (!this.hasCleared) {
      this.collectedAt = TimeMrg.serverTime;
    } else if (this._time !== this._maxTime) {
      this.gather();
      this.emit(MrgEvent.PatrolTimeChange);
    }
  }

  private gather(): void {
    this._time = Math.min(TimeMrg.serverTime - this.collectedAt, this._maxTime);
    const awards = this.chapter?.patrolIncome(this._time) ?? [];
    if (isSame(awards, this._awards)) return;
    this._awards = awards;
    this.emit(MrgEvent.PatrolAwardChange);
  }

  /** Collects what has gathered. */
  receive(): void {
    if (this._awards.length > 0) GameClient.ins.send(Command.PatrolAwardReq, { t: PatrolWay.Collect });
  }

  // Quick patrols

  /** The number that is left today. */
  getRemainQuickAmount(): number {
    return Math.max(0, this.FreeAmount + this.AdAmount - this.quickUsed);
  }

  /** Whether the next one needs no video. */
  get isFree(): boolean {
    const isUnlimited = PrivilegeMrg.ins.isPatrolTimesNotLimit();
    return this.quickUsed < this.FreeAmount || (isUnlimited && this.getRemainQuickAmount() === 0);
  }

  /** A free one is left. */
  get freeReddotState(): boolean {
    return this.hasCleared && this.quickUsed < this.FreeAmount;
  }

  /** Goes on a quick patrol. The caller has seen to stamina and video. */
  freeReceive(): void {
    const isLeft = this.getRemainQuickAmount() > 0 || PrivilegeMrg.ins.isPatrolTimesNotLimit();
    if (!isLeft || !this.hasCleared || !ChapterCfg.ins.getLastChapter(PlayerMrg.ins.chapter)) return;
    GameClient.ins.send(Command.PatrolAwardReq, { t: PatrolWay.Quick });
  }

  newDay(): void {
    this.quickUsed = 0;
    this.emit(MrgEvent.PatrolTimeChange);
  }

  private onAward({ t, patrol }: Replies[Command.PatrolAwardResp]): void {
    this.setState(patrol);
    if (t === PatrolWay.Collect) {
      this._awards = [];
      this._time = 0;
      this.emit(MrgEvent.PatrolAwardChange);
      this.gather();
    }
    this.emit(MrgEvent.PatrolTimeChange);
  }
}

/** The order does not count. */
function isSame(awards: ItemAmount, others: ItemAmount): boolean {
  return (
    awards.length === others.length &&
    awards.every(([id, count]) => others.some(other => other[0] === id && other[1] === count))
  );
}
