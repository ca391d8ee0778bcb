import type { Vec2 } from '#engine/Math/Vec2';
import { BattleScene } from '../../../Scene/BattleScene';
import { LandType } from '../../../Scene/LandType';
import { BattleUtils } from '../../../Utils/BattleUtils';
import { outlineOf } from './outlineOf';

/** What lies around the monsters' way over open ground, as the board stands now; in the world. */
export function roadOutline(): Vec2[] | null {
  const scene = BattleScene.ins!;
  scene.buildPaths();
  const cells = scene.paths
    .flatMap(({ path }) => path)
    .filter(({ landType, tower }) => landType <= LandType.Field && !tower);
  const squares = cells.map(({ col, row, x, y }) => ({ col, row, ...scene.entity.toWorld({ x, y }) }));
  return outlineOf(squares, BattleUtils.ColSpace);
}
