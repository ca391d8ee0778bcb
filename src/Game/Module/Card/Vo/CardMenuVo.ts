import type { Node } from '#engine/Scene/Node';
import type { CardInfo } from '../../../Info/CardInfo';

/** A card whose menu opens at its cell, among the cards that can be browsed from there. */
export class CardMenuVo {
  constructor(
    readonly view: Node,
    readonly info: CardInfo,
    readonly cards: readonly CardInfo[],
  ) {}
}
