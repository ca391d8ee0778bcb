import { DropCfg } from '#game/Config/DropCfg';
import type { ItemAmount } from '#game/Info/ItemAmount';
import { pickByWeight } from './chance';
import { mainChapter } from './mainChapter';
import type { Role } from './Role';
import type { World } from './World';

/** Draws one result of a drop group: an item and its count, or nothing. The levels of its rows are main chapters. */
export function drawDrop(groupId: number, role: Role, world: World): ItemAmount {
  const chapter = mainChapter(role);
  const rows = DropCfg.ins.list.filter(
    row => row.groupId === groupId && row.minLevel <= chapter && chapter <= row.maxLevel,
  );
  const row = pickByWeight(rows, ({ rand }) => rand, world);
  if (!row || row.itemId === 0) return [];
  return [[row.itemId, row.minNum + Math.floor(world.random() * (row.maxNum - row.minNum + 1))]];
}
