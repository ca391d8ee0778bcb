/*
 * Gives shared access to the table of daily offers, with no lookups beyond those it inherits.
 */
import { AbsConfig } from '#core/Config/AbsConfig';
import { DaySpecialOfferData } from './Item/DaySpecialOfferData';

/** The offers of the day. */
export class DaySpecialOfferCfg extends AbsConfig<DaySpecialOfferData> {
  static get ins(): DaySpecialOfferCfg {
    return DaySpecialOfferCfg.only(DaySpecialOfferCfg, DaySpecialOfferData);
  }
}
