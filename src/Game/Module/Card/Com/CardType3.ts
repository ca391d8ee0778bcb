/*
 * Lists the cards that the player does not own, one CardType3Com cell to a card.
 */
import type { Rows } from '#core/UI/Rows';
import type { CardInfo } from '../../../Info/CardInfo';
import { CardMrg } from '../../../Manager/CardMrg';
import type { RosterCellCom } from '../../Coms/Roster/RosterCellCom';
import { RosterListCom } from '../../Coms/Roster/RosterListCom';
import { CardType3Com } from './CardType3Com';
import { shardsOf } from './shardsOf';

/** The cards that the player has yet to win; those whose shards are complete come first. */
export class CardType3 extends RosterListCom<CardInfo> {
  protected override createCells(): Rows<RosterCellCom<CardInfo>> {
    return this.rows('layout/CardItem', CardType3Com, this.onTouchCell);
  }

  protected override select(): readonly CardInfo[] {
    // The filter makes a new array, so the sort leaves the manager's own list in its order.
    return CardMrg.ins.items
      .filter(card => !card.own)
      .sort((a, b) => Number(isReady(b)) - Number(isReady(a)) || a.data.sort - b.data.sort);
  }
}

/**
 * A card holding 12 shards of 10 goes before one holding 3 of 10, whatever their sort numbers.
 */
function isReady(card: CardInfo): boolean {
  const { held, needed } = shardsOf(card);
  return held >= needed;
}
