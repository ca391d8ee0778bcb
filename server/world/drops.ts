import { DropCfg } from '../../src/Game/Config/DropCfg';
import { mainChapter } from './mainChapter';
import type { ItemAmount } from './Purse';
import type { Role } from './Role';
import type { World } from './World';

/** Draws one result of a drop group: an item and its count, or nothing. The levels of its rows are main chapters. */
export function drawDrop(groupId: number, role: Role, world: World): ItemAmount {
  const chapter = mainChapter(role);
  const rows = DropCfg.ins.list.filter(
    row => row.groupId === groupId && row.minLevel <= chapter && chapter <= row.maxLevel,
  );
  const row = world.pick(rows, ({ rand }) => rand);
  if (!row || row.itemId === 0) return [];
  return [[row.itemId, row.minNum + Math.floor(world.random() * (row.maxNum - row.minNum + 1))]];
}
