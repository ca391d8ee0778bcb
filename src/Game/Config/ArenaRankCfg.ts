import { AbsConfig } from '#core/Config/AbsConfig';
import { ArenaRankData } from './Item/ArenaRankData';

/** The rewards for ranks in the arena. */
export class ArenaRankCfg extends AbsConfig<ArenaRankData> {
  static get ins(): ArenaRankCfg {
    return ArenaRankCfg.only(ArenaRankCfg, ArenaRankData);
  }
}
