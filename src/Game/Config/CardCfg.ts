import { AbsConfig } from '#core/Config/AbsConfig';
import { CardType } from './Ids/CardType';
import { CardData } from './Item/CardData';

/** The cards, each with a row for every level that it can reach. */
export class CardCfg extends AbsConfig<CardData> {
  static get ins(): CardCfg {
    return CardCfg.only(CardCfg, CardData);
  }

  private readonly levels = this.groupBy(row => row.cardId);

  /** The roster: the cards as they are before the player owns them. */
  readonly cards = this.list
    .filter(row => row.type === CardType.Roster && row.level === 0)
    .sort((a, b) => a.sort - b.sort);

  getCardIds(): number[] {
    return this.cards.map(row => row.cardId);
  }

  getDataByLevel(cardId: number, level = 1): CardData | null {
    return this.levels.get(cardId)?.find(row => row.level === level) ?? null;
  }
}
