import type { BattleInfo } from '../../../Info/BattleInfo';
import { CardBattleInfo } from '../../../Info/CardBattleInfo';
import type { GridItemCom } from '../Com/GridItemCom';
import type { OperationCom } from '../Com/OperationCom';

// What an item may do on the cells that it would fill. Each rule must hold for all of them.

type Cells = readonly GridItemCom[];

/** `CardBattleInfo.type` of what the map has put there. */
const OBSTACLES = [3, 4];

/** Land can be opened here. */
export function isCloseArea(cells: Cells): boolean {
  return cells.every(({ isOpen, data }) => !isOpen && !data);
}

/** There is room. */
export function isEmptyArea(cells: Cells): boolean {
  return cells.every(({ isOpen, data }) => isOpen && !data);
}

/** The item stands here already. */
export function isSelfArea(cells: Cells, item: BattleInfo): boolean {
  return cells.every(({ isOpen, data }) => isOpen && data === item);
}

/** There is room if other towers go back to the hand. Kings and obstacles cannot. */
export function isMoveArea(cells: Cells): boolean {
  return cells.every(
    ({ isOpen, data }) =>
      isOpen && (!data || (data instanceof CardBattleInfo && !OBSTACLES.includes(data.type))),
  );
}

/** The item merges with what stands here: another one of the same card at the same battle level. */
export function isUpgradeArea(cells: Cells, dragged: OperationCom, item: CardBattleInfo): boolean {
  return cells.every(
    ({ isOpen, data, tower }) =>
      isOpen &&
      data instanceof CardBattleInfo &&
      !data.isMaxLevel &&
      data.id === item.id &&
      data.battleLevel === item.battleLevel &&
      tower !== dragged.tower,
  );
}
