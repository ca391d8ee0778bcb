/*
 * Holds the table of build paths and picks one of its rows at random.
 */
import { AbsConfig } from '#core/Config/AbsConfig';
import { MathUtils } from '#core/Utils/MathUtils';
import { ArenaRobotPathData } from './Item/ArenaRobotPathData';

/** The paths along which computer opponents build. */
export class ArenaRobotPathCfg extends AbsConfig<ArenaRobotPathData> {
  static get ins(): ArenaRobotPathCfg {
    return ArenaRobotPathCfg.only(ArenaRobotPathCfg, ArenaRobotPathData);
  }

  /**
   * The result can be null, so callers must cope with getting no path.
   */
  getRandom(): ArenaRobotPathData | null {
    return MathUtils.randomAverage(this.list);
  }
}
