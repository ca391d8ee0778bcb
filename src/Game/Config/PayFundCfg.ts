import { AbsConfig } from '#core/Config/AbsConfig';
import { PayFundData } from './Item/PayFundData';

/** The rewards of the diamond fund. */
export class PayFundCfg extends AbsConfig<PayFundData> {
  static get ins(): PayFundCfg {
    return PayFundCfg.only(PayFundCfg, PayFundData);
  }
}
