import type { LotteryData } from '../../../Config/Item/LotteryData';

/** A draw that begins. */
export interface StoreRecruitVo {
  /** The level that the player has reached in this recruit. */
  readonly data: LotteryData;
  /** The recruit's draw by video. */
  readonly adData: LotteryData;
  /** The draw goes out at once; else the player is asked about missing tickets first. */
  readonly run: boolean;
  /** How many heroes are drawn; 0 for the one that comes for a video. */
  readonly time: 0 | 1 | 10;
}
