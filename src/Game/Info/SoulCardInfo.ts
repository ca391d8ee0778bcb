import type { SoulCardData } from '../Config/Item/SoulCardData';
import { Attr } from './Attr';

/** The soul cards that a role has picked in a battle for one of its cards, or with card 0 for the king. */
export class SoulCardInfo {
  readonly attr = new Attr();
  private readonly rows: SoulCardData[] = [];

  constructor(readonly cardId: number) {}

  addSoulCard(row: SoulCardData): void {
    if (row.cardId === this.cardId) this.rows.push(row);
  }

  buildAttr(): void {
    this.attr.reset();
    for (const { script, param } of this.rows) this.attr.add(script, param[0]);
  }
}
