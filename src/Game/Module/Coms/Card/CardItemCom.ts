import { say } from '#core/Utils/say';
import { Label } from '#engine/Widgets/Label';
import type { CardData } from '../../../Config/Item/CardData';
import { CardLookCom } from './CardLookCom';

/** A card in a list, with its level. */
export class CardItemCom extends CardLookCom {
  private readonly txtLevel = this.part(Label, 'txtLevel');

  setData(card: CardData | null): void {
    this.setCard(card);
    this.txtLevel.node.active = card !== null;
    if (card) this.txtLevel.text = say('{n}级', { n: card.level });
  }
}
