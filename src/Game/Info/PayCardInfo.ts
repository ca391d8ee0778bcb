import { AbsInfo } from '#core/Info/AbsInfo';
import { InfoEvent } from '#core/Info/InfoEvent';
import type { PayCardData } from '../Config/Item/PayCardData';
import type { PayCardState } from '../Protocol/Pay';

/** A card that brings gifts and privileges for some days, bought or not. */
export class PayCardInfo extends AbsInfo<PayCardData> {
  private state: Omit<PayCardState, 'id'> | null = null;

  setData(state: Omit<PayCardState, 'id'>): void {
    this.state = state;
    this.emit(InfoEvent.StageChanged);
  }

  /** The day that the card is in. */
  get curDay(): number {
    return this.state?.cday ?? 0;
  }

  /** Whether the card is bought and still runs. */
  isExist(): boolean {
    return this.state !== null && this.state.st > 0 && this.curDay <= this.data!.day;
  }

  hasTodayReward(): boolean {
    return this.isExist() && this.curDay > this.state!.rday;
  }
}
