import type { ChapterData } from '../../../Config/Item/ChapterData';
import type { ItemAmount } from '../../../Info/ItemAmount';

/** How a battle has ended, as the server says. */
export class BattleResultVo {
  constructor(
    readonly win: boolean,
    readonly data: ChapterData,
    readonly awards: ItemAmount,
    /** Arena points won or, below 0, lost. */
    readonly ap: number,
  ) {}
}
