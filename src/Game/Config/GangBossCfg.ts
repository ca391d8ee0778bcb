import { AbsConfig } from '#core/Config/AbsConfig';
import { GangBossData } from './Item/GangBossData';

/** The rewards of the guild boss, which the server grants. */
export class GangBossCfg extends AbsConfig<GangBossData> {
  static get ins(): GangBossCfg {
    return GangBossCfg.only(GangBossCfg, GangBossData);
  }
}
