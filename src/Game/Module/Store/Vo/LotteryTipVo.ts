import type { LotteryData } from '../../../Config/Item/LotteryData';

/** A draw whose tickets are short. */
export interface LotteryTipVo {
  readonly lotteryData: LotteryData;
  readonly times: number;
  /** Hears whether the draw goes out; nothing if the player just taps the question away. */
  readonly callback?: (isDrawn: boolean) => void;
}
