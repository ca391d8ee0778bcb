import { AbsInfo } from '../../Core/Info/AbsInfo';
import { InfoEvent } from '../../Core/Info/InfoEvent';
import type { CarnivalData } from '../Config/Item/CarnivalData';
import type { ItemAmount } from './NetItem';

export enum CarnivalState {
  Accept = 0,
  /** Reached; the reward waits. */
  Complete = 1,
  /** The reward was taken. */
  Finish = 2,
}

/** A goal of the carnival. */
export class CarnivalInfo extends AbsInfo<CarnivalData> {
  private _status = CarnivalState.Accept;
  private _count = 0;

  constructor(private readonly goal: CarnivalData) {
    super(goal);
  }

  get status(): CarnivalState {
    return this._status;
  }

  set status(status: CarnivalState) {
    if (status === this._status) return;
    this._status = status;
    this.emit(InfoEvent.StateChanged);
  }

  /** The points towards the goal. */
  get count(): number {
    return this._count;
  }

  set count(count: number) {
    const reached = Math.min(count, this.total);
    if (reached === this._count) return;
    this._count = reached;
    this.emit(InfoEvent.CountChanged);
  }

  get id(): number {
    return this.goal.id;
  }

  get round(): number {
    return this.goal.round;
  }

  /** The points that it needs. */
  get total(): number {
    return this.goal.amount;
  }

  get reward(): ItemAmount {
    return this.goal.payItem1;
  }

  /** For the whole round; most goals have none. */
  get roundReward(): ItemAmount {
    return this.goal.payItem2;
  }
}
