import type { ChapterType } from '../../../Config/Ids/ChapterType';

/** The one who wants sunlight for a video, and where. */
export class BuyMoneyVo {
  constructor(
    readonly type: ChapterType,
    /** Takes what was won. */
    readonly callback: (amount: number) => void,
  ) {}
}
