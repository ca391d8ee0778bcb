/*
 * Finds a guild's row by its level, which is a column apart from the row's id.
 */
import { AbsConfig } from '#core/Config/AbsConfig';
import { GangData } from './Item/GangData';

/** The levels of a guild. */
export class GangCfg extends AbsConfig<GangData> {
  static get ins(): GangCfg {
    return GangCfg.only(GangCfg, GangData);
  }

  /**
   * Null when no row has this level.
   */
  getDataByLevel(level: number): GangData | null {
    return this.list.find(row => row.level === level) ?? null;
  }
}
