import { AbsConfig } from '#core/Config/AbsConfig';
import { GangBargainData } from './Item/GangBargainData';

/** The goods that a guild can bargain for. */
export class GangBargainCfg extends AbsConfig<GangBargainData> {
  static get ins(): GangBargainCfg {
    return GangBargainCfg.only(GangBargainCfg, GangBargainData);
  }
}
