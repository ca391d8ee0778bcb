/*
 * Finds the refining row whose level range covers a piece of equipment.
 */
import { AbsConfig } from '#core/Config/AbsConfig';
import { RefineData } from './Item/RefineData';

/** How pieces of equipment are refined. */
export class RefineCfg extends AbsConfig<RefineData> {
  static get ins(): RefineCfg {
    return RefineCfg.only(RefineCfg, RefineData);
  }

  getDataByFabao(fabaoId: number, level: number): RefineData | null {
    // Both ends are inclusive: levels 1 and 10 both match the range [1, 10].
    const isRightRange = ({ levels: [first, last] }: RefineData) => first <= level && level <= last;
    return this.list.find(row => row.fabaoId === fabaoId && isRightRange(row)) ?? null;
  }

  /**
   * Reads the range containing level 1, so limits of higher ranges don't count; 0 without such a
   * row.
   */
  getEntryMaxCount(fabaoId: number): number {
    return this.getDataByFabao(fabaoId, 1)?.maxCount ?? 0;
  }
}
