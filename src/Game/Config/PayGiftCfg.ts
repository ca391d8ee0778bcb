import { AbsConfig } from '#core/Config/AbsConfig';
import { PayGiftData } from './Item/PayGiftData';

/** The gifts for the total of all recharges. */
export class PayGiftCfg extends AbsConfig<PayGiftData> {
  static get ins(): PayGiftCfg {
    return PayGiftCfg.only(PayGiftCfg, PayGiftData);
  }
}
