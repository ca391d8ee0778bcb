import type { ChapterMap } from '#game/Config/Item/ChapterMap';
import { BirthType } from '#game/Scene/BirthType';
import type { BoardCell } from '#game/Scene/BoardCell';
import { BattleUtils } from '#game/Utils/BattleUtils';

/** The board of a map, without its widgets. Cells that the map does not list are the enemy's ground. */
export function cellsOf(map: ChapterMap): BoardCell[][] {
  const listed = new Map(map.grids.map(cell => [`${cell.rw},${cell.cl}`, cell]));
  return Array.from({ length: map.row }, (_, row) =>
    Array.from({ length: map.col }, (_, col) => {
      const cell = listed.get(`${row},${col}`);
      return {
        objId: row * map.col + col,
        row,
        col,
        x: (col - map.col / 2 + 0.5) * BattleUtils.ColSpace,
        y: (map.row / 2 - 0.5 - row) * BattleUtils.RowSpace,
        birthType: cell?.tp === 4 && cell.d === 1 ? BirthType.Ground : BirthType.Normal,
        landType: cell?.tp ?? 0,
        camp: cell?.cp ?? 0,
        team: cell?.tm ?? 0,
        tower: null,
        weight: 0,
      };
    }),
  );
}
