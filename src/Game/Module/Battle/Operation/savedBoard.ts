import { ActorType } from '#core/Actor/ActorType';
import { BattleCfg } from '../../../Config/BattleCfg';
import type { BattleData } from '../../../Config/Item/BattleData';
import { CardBattleInfo } from '../../../Info/CardBattleInfo';
import { RandomBattle } from '../../../Info/RandomBattle';
import type { SavedBattle } from '../../../Manager/SettingMrg';
import type { GridItemCom } from '../Com/GridItemCom';
import { isEmptyArea } from './areaRules';
import type { RoleOpr } from './RoleOpr';

/** `CardBattleInfo.type` of what a player puts on the board. */
const TOWERS = [1, 2];

/** Writes down the land that is open, the towers and the hand of a side. */
export function saveBoard(side: RoleOpr): Pick<SavedBattle, 'grid' | 'towers' | 'items'> {
  const cells = side.grid.flat().filter(isPlayers);
  // A tower that is being dragged is not in its place, so its position is taken from its cells.
  const towers = new Set(cells.flatMap(({ tower }) => (tower?.type === ActorType.Card ? tower : [])));
  return {
    grid: cells.map(({ col, row }) => ({ open: 1, col, row })),
    towers: Array.from(towers, ({ info, gridItems }) => {
      const { cardId, battleLevel } = info as CardBattleInfo;
      return { id: cardId, level: battleLevel, ...side.calcLocation(gridItems as readonly GridItemCom[]) };
    }),
    items: side.items.flatMap(({ data, hasAdVideo }) =>
      data ? { id: data.cardId, level: data.battleLevel, hasAd: hasAdVideo } : [],
    ),
  };
}

/** Land that the map has not filled itself. */
function isPlayers({ isOpen, data }: GridItemCom): boolean {
  return isOpen && (!data || (data instanceof CardBattleInfo && TOWERS.includes(data.type)));
}

/**
 * Opens the land and puts the towers back. Returns the items for the hand, including towers for which there is no room
 * any more, for example after a change of the map.
 */
export function restoreBoard(side: RoleOpr, { grid, towers, items }: SavedBattle): RandomBattle[] {
  const cells = side.scene.grid as readonly (readonly GridItemCom[])[];
  for (const { open, col, row } of grid) cells[row]?.[col]?.setOpen(open === 1, false);
  const hand = items.map(({ id, level, hasAd }) => RandomBattle.create(rowOf(id, level), hasAd === true));
  const homeless = towers.flatMap(({ id, level, x, y }) => {
    const row = rowOf(id, level);
    return !row || addTower(side, row, { x, y }) ? [] : RandomBattle.create(row);
  });
  return [...hand, ...homeless];
}

function rowOf(cardId: number, level: number): BattleData | null {
  return BattleCfg.ins.getDataByLevel(cardId, level);
}

function addTower(side: RoleOpr, row: BattleData, place: { x: number; y: number }): boolean {
  const item = CardBattleInfo.create(row);
  const cells = side.getOverItems(side.toWorld(place), item.grid);
  if (!cells || !isEmptyArea(cells)) return false;
  side.addTower(item, cells);
  return true;
}
