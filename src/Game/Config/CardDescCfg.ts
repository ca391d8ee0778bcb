/*
 * Groups the description rows by card once, and hands out a card's whole group.
 */
import { AbsConfig } from '#core/Config/AbsConfig';
import { CardDescData } from './Item/CardDescData';

/** The descriptions of the cards' skills. */
export class CardDescCfg extends AbsConfig<CardDescData> {
  static get ins(): CardDescCfg {
    return CardDescCfg.only(CardDescCfg, CardDescData);
  }

  private readonly lines = this.groupBy(row => row.cardId);

  /**
   * A card without descriptions gives an empty list.
   */
  getDatasByCardId(cardId: number): readonly CardDescData[] {
    return this.lines.get(cardId) ?? [];
  }
}
