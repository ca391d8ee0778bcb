import { AbsConfig } from '#core/Config/AbsConfig';
import { BuffData } from './Item/BuffData';

/** The lasting effects of a battle. */
export class BuffCfg extends AbsConfig<BuffData> {
  static get ins(): BuffCfg {
    return BuffCfg.only(BuffCfg, BuffData);
  }
}
