import { ResMrg } from '#core/Manager/ResMrg';
import { UIComponent } from '#core/UI/UIComponent';
import { Sprite } from '#engine/Widgets/Sprite';
import { BattleCfg } from '../../../Config/BattleCfg';

/** The marks by the number of rows and of cells in the first of them. */
const BLOCKS: Readonly<Record<string, string>> = {
  '1x1': 'mark_1ge',
  '1x2': 'mark_2hge',
  '2x1': 'mark_2sge',
  '2x2': 'mark_4ge',
  '3x3': 'mark_5ge',
};

/** Two rows of two cells, of which one is free. */
const CORNERS: Readonly<Record<string, string>> = {
  '11/01': 'mark_3yge',
  '10/11': 'mark_3zge',
  '01/11': 'mark_3tge',
  '11/10': 'mark_3bge',
};

/** How much room a card takes on the battle grid, and in which shape. */
export class CardGridTypeCom extends UIComponent {
  private cardId = 0;

  setType(cardId: number): void {
    if (cardId === this.cardId) return;
    this.cardId = cardId;
    const mark = this.getMaskIcon(cardId);
    if (mark) ResMrg.loadSprite(this.part(Sprite, 'imgIcon'), `Atlas/Cards/${mark}`);
  }

  getMaskIcon(cardId: number): string | null {
    const grid = BattleCfg.ins.getDataByLevel(cardId)?.grid;
    if (!grid?.length) return null;
    const cells = grid.map(row => row.join('')).join('/');
    return CORNERS[cells] ?? BLOCKS[`${grid.length}x${grid[0].length}`] ?? null;
  }
}
