import type { CardInfo } from '../../../Info/CardInfo';
import { RosterCellCom } from '../../Coms/Roster/RosterCellCom';
import { MissingCardFaceCom } from './MissingCardFaceCom';

/** A card that the player has yet to win. */
export class CardType3Com extends RosterCellCom<CardInfo> {
  protected override createFace(): MissingCardFaceCom {
    return MissingCardFaceCom.create(this.node('card'));
  }
}
