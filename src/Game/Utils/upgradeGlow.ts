import type { CardBattleInfo } from '../Info/CardBattleInfo';
import { BattleUtils } from './BattleUtils';

export const UPGRADE_GLOW = 'Effect-升级';

/** Where the glow of a risen tower stands, and how wide it is: it fits the cells that the tower fills. */
export function upgradeGlowOf({ grid }: CardBattleInfo) {
  return {
    y: grid.length === 1 ? -BattleUtils.RowSpace / 2 : -BattleUtils.RowSpace,
    scaleX: grid[0]?.length === 1 ? 0.5 : 0.9,
    scaleY: 1,
  };
}
