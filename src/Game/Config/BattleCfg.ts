/*
 * Groups the same rows twice, by card and by type, so that either key leads to its rows without a
 * search through the whole table.
 */
import { AbsConfig } from '#core/Config/AbsConfig';
import { BattleData } from './Item/BattleData';

/** What stands on the grid of a battle, at each of its battle levels. */
export class BattleCfg extends AbsConfig<BattleData> {
  static get ins(): BattleCfg {
    return BattleCfg.only(BattleCfg, BattleData);
  }

  private readonly levels = this.groupBy(row => row.cardId);
  private readonly types = this.groupBy(row => row.type);

  getDataByLevel(cardId: number, level = 1): BattleData | null {
    return this.levels.get(cardId)?.find(row => row.level === level) ?? null;
  }

  /**
   * Tests whether the next level has a row: with rows for 1 to 3, level 3 is the highest. A card
   * without rows also yields true.
   */
  isMaxLevel(cardId: number, level: number): boolean {
    return this.getDataByLevel(cardId, level + 1) === null;
  }

  getListByCardId(cardId: number): readonly BattleData[] {
    return this.levels.get(cardId) ?? [];
  }

  getListByType(type: number): readonly BattleData[] {
    return this.types.get(type) ?? [];
  }
}
