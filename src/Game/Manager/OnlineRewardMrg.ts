import { AbsObject } from '#core/Base/AbsObject';
import { GlobalEvent } from '#core/Base/GlobalEvent';
import { GlobalEventMrg } from '#core/Base/GlobalEventMrg';
import { Logger } from '#core/Base/Logger';
import { TimeMrg } from '#core/Manager/TimeMrg';
import { Command } from '#core/Net/Command';
import { GameClient } from '#core/Net/GameClient';
import type { Replies } from '#core/Net/Protocol';
import { OnlineCfg } from '../Config/OnlineCfg';
import type { OnlineRewardState } from '../Protocol/SignIn';
import { MrgEvent } from './Event/MrgEvent';

export interface OnlineInfo {
  second: number;
  rewardedIds: readonly number[];
}

/** The rewards for the time that the player has been online today. */
export class OnlineRewardMrg extends AbsObject {
  private static _ins: OnlineRewardMrg | null = null;

  private _second = 0;
  private rewardedIds: readonly number[] = [];

  static get ins(): OnlineRewardMrg {
    return (OnlineRewardMrg._ins ??= new OnlineRewardMrg());
  }

  init({ second, ids }: OnlineRewardState): void {
    this._second = second;
    this.rewardedIds = ids;
    TimeMrg.timer.add(this.onSecond, this, 1);
    GlobalEventMrg.on(GlobalEvent.NewDay, this.onNewDay, this);
    GameClient.ins.onNetCmd(Command.OnlineRewardResp, this.onReward, this);
    this.emit(MrgEvent.OnlineRewardChange);
    this.emit(MrgEvent.OnlineRewardStateChange);
  }

  /** Seconds online today. */
  get second(): number {
    return this._second;
  }

  /** Whether a reward waits. */
  get redDotState(): boolean {
    return OnlineCfg.ins.list.some(
      ({ id, param }) => 60 * param <= this._second && !this.rewardedIds.includes(id),
    );
  }

  getOnlineInfo(): OnlineInfo {
    return { second: this._second, rewardedIds: this.rewardedIds };
  }

  giveReward(id: number): void {
    const row = OnlineCfg.ins.getData(id);
    if (this.rewardedIds.includes(id)) Logger.debug('已领取');
    else if (!row) Logger.debug('未定义');
    else if (60 * row.param > this._second) Logger.debug('时间未满足');
    else GameClient.ins.send(Command.OnlineRewardReq, { id });
  }

  private onSecond(): void {
    this._second++;
    this.emit(MrgEvent.OnlineRewardChange);
  }

  private onReward({ id }: Replies[Command.OnlineRewardResp]): void {
    this.rewardedIds = [...this.rewardedIds, id];
    this.emit(MrgEvent.OnlineRewardStateChange);
  }

  private onNewDay(): void {
    this._second = 0;
    this.rewardedIds = [];
    this.emit(MrgEvent.OnlineRewardStateChange);
  }
}
