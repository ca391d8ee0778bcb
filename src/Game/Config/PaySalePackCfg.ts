/*
 * Binds the store pack rows to the base class, whose inherited members do all the reading.
 */
import { AbsConfig } from '#core/Config/AbsConfig';
import { PaySalePackData } from './Item/PaySalePackData';

/** The packs of the store. */
export class PaySalePackCfg extends AbsConfig<PaySalePackData> {
  static get ins(): PaySalePackCfg {
    return PaySalePackCfg.only(PaySalePackCfg, PaySalePackData);
  }
}
