import type { ChapterType } from '../../../Config/Ids/ChapterType';

/** A request for sunlight in return for a video. */
export class BuyMoneyVo {
  constructor(
    readonly type: ChapterType,
    /** Takes what was won. */
    readonly callback: (amount: number) => void,
  ) {}
}
