import { AbsInfo } from '#core/Info/AbsInfo';
import { InfoEvent } from '#core/Info/InfoEvent';
import type { ItemAmount } from './ItemAmount';

export enum GoalState {
  Accept = 0,
  /** Reached; the reward waits. */
  Complete = 1,
  /** The reward was taken. */
  Finish = 2,
}

/** A goal with a reward, and the player's progress towards it. */
export abstract class GoalInfo<Row extends { id: number }> extends AbsInfo<Row> {
  private _status = GoalState.Accept;
  private _count = 0;

  /** The count to be reached. */
  abstract get total(): number;
  abstract get reward(): ItemAmount;

  override get data(): Row {
    return super.data!;
  }

  get id(): number {
    return this.data.id;
  }

  get status(): GoalState {
    return this._status;
  }

  set status(status: GoalState) {
    if (status === this._status) return;
    this._status = status;
    this.emit(InfoEvent.StateChanged);
  }

  get count(): number {
    return this._count;
  }

  set count(count: number) {
    if (count === this._count) return;
    this._count = count;
    this.emit(InfoEvent.CountChanged);
  }
}
