import { AbsObject } from '#core/Base/AbsObject';
import { Command } from '#core/Net/Command';
import { GameClient } from '#core/Net/GameClient';
import type { Replies } from '#core/Net/Protocol';
import { CarnivalCfg } from '../Config/CarnivalCfg';
import { CarnivalInfo, CarnivalState } from '../Info/CarnivalInfo';
import type { CarnivalProgress } from '../Protocol/Activity';
import { MrgEvent } from './Event/MrgEvent';

/** The carnival: rounds of goals that are reached with the points of recruits. */
export class CarnivalMrg extends AbsObject {
  private static _ins: CarnivalMrg | null = null;

  private readonly goals: readonly CarnivalInfo[];
  /** The last round that there is. */
  readonly maxRound: number;
  private progress: CarnivalProgress | null = null;
  private _redDotState = false;

  static get ins(): CarnivalMrg {
    return (CarnivalMrg._ins ??= new CarnivalMrg());
  }

  constructor() {
    super();
    this.goals = CarnivalCfg.ins.list.map(row => CarnivalInfo.create(row));
    this.maxRound = Math.max(0, ...this.goals.map(({ round }) => round));
  }

  init(progress?: CarnivalProgress): void {
    if (!progress) return;
    // The state until now may belong to another account.
    this._redDotState = false;
    this.setProgress(progress);
    GameClient.ins.onNetCmd(Command.CarnivalInfoChangeResp, this.onChange, this);
  }

  get data(): CarnivalProgress | null {
    return this.progress;
  }

  /** The goals of the current round. */
  getCarnivals(): CarnivalInfo[] {
    const round = this.progress?.round ?? 1;
    return this.goals.filter(goal => goal.round === round);
  }

  /** Takes the rewards of all goals that are reached. */
  receiveReward(): void {
    GameClient.ins.send(Command.CarnivalRewardReq);
  }

  /** Takes the reward for the whole round. */
  receiveRoundReward(): void {
    GameClient.ins.send(Command.CarnivalRoundRewardReq);
  }

  get redDotState(): boolean {
    return this._redDotState;
  }

  private onChange({ carnival }: Replies[Command.CarnivalInfoChangeResp]): void {
    this.setProgress(carnival);
  }

  private setProgress(progress: CarnivalProgress): void {
    this.progress = progress;
    if (progress.round <= 0) return;
    const goals = this.getCarnivals();
    for (const goal of goals) {
      goal.count = progress.am;
      // Regardless of the previous status, which may be from an earlier carnival.
      if (progress.rwIds.includes(goal.id)) goal.status = CarnivalState.Finish;
      else goal.status = goal.count === goal.total ? CarnivalState.Complete : CarnivalState.Accept;
    }
    this.checkRedDot(goals, progress);
  }

  private checkRedDot(goals: readonly CarnivalInfo[], { rwIds, roundRw }: CarnivalProgress): void {
    const isRoundDone = goals.length > 0 && goals.every(({ id }) => rwIds.includes(id));
    const hasReward = goals.some(({ status }) => status === CarnivalState.Complete);
    this._redDotState = hasReward || (isRoundDone && roundRw === 0);
    this.emit(MrgEvent.RedDotStateChange);
  }
}
