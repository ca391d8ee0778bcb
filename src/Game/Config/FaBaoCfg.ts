/*
 * Finds the row of a piece of equipment at a given level, through rows grouped by fabaoId.
 */
import { AbsConfig } from '#core/Config/AbsConfig';
import { FabaoData } from './Item/FabaoData';

/** The levels of the pieces of equipment. */
export class FaBaoCfg extends AbsConfig<FabaoData> {
  static get ins(): FaBaoCfg {
    return FaBaoCfg.only(FaBaoCfg, FabaoData);
  }

  private readonly levels = this.groupBy(row => row.fabaoId);

  /**
   * The level defaults to 1, not 0.
   */
  getDataByLevel(fabaoId: number, level = 1): FabaoData | null {
    return this.levels.get(fabaoId)?.find(row => row.level === level) ?? null;
  }
}
