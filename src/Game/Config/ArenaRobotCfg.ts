import { AbsConfig } from '#core/Config/AbsConfig';
import { ArenaRobotData } from './Item/ArenaRobotData';

/** The computer opponents, whom the server hands out. */
export class ArenaRobotCfg extends AbsConfig<ArenaRobotData> {
  static get ins(): ArenaRobotCfg {
    return ArenaRobotCfg.only(ArenaRobotCfg, ArenaRobotData);
  }
}
