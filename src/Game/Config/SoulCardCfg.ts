import { AbsConfig } from '#core/Config/AbsConfig';
import { SoulCardData } from './Item/SoulCardData';

/** The bonus cards of a battle. */
export class SoulCardCfg extends AbsConfig<SoulCardData> {
  static get ins(): SoulCardCfg {
    return SoulCardCfg.only(SoulCardCfg, SoulCardData);
  }
}
