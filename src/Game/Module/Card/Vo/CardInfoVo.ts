import type { CardInfo } from '../../../Info/CardInfo';

/** A card to look at, among those that can be browsed. */
export class CardInfoVo {
  constructor(
    readonly info: CardInfo,
    readonly cards: readonly CardInfo[],
  ) {}
}
