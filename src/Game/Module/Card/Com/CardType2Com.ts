import type { CardInfo } from '../../../Info/CardInfo';
import { RosterCellCom } from '../../Coms/Roster/RosterCellCom';
import { CardFaceCom } from './CardFaceCom';

/** A card of the player's that waits for a place in the line-up. */
export class CardType2Com extends RosterCellCom<CardInfo> {
  protected override createFace(): CardFaceCom {
    return CardFaceCom.create(this.node('card'));
  }
}
