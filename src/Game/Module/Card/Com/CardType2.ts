import type { Rows } from '#core/UI/Rows';
import type { CardInfo } from '../../../Info/CardInfo';
import { CardMrg } from '../../../Manager/CardMrg';
import type { RosterCellCom } from '../../Coms/Roster/RosterCellCom';
import { RosterListCom } from '../../Coms/Roster/RosterListCom';
import { CardType2Com } from './CardType2Com';

/** The cards that wait for a place in the line-up, the rarest first. */
export class CardType2 extends RosterListCom<CardInfo> {
  protected override createCells(): Rows<RosterCellCom<CardInfo>> {
    return this.rows('layout/CardItem', CardType2Com, this.onTouchCell);
  }

  protected override select(): readonly CardInfo[] {
    return CardMrg.ins.items
      .filter(card => card.own && !card.isBattle)
      .sort((a, b) => b.quality - a.quality || a.data.sort - b.data.sort);
  }
}
