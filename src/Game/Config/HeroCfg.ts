import { AbsConfig } from '#core/Config/AbsConfig';
import { HeroData } from './Item/HeroData';

/** The levels of the king hero. */
export class HeroCfg extends AbsConfig<HeroData> {
  static get ins(): HeroCfg {
    return HeroCfg.only(HeroCfg, HeroData);
  }
}
