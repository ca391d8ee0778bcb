import { AbsConfig } from '#core/Config/AbsConfig';
import { PayFirstData } from './Item/PayFirstData';

/** The rewards of the first recharge. */
export class PayFirstCfg extends AbsConfig<PayFirstData> {
  static get ins(): PayFirstCfg {
    return PayFirstCfg.only(PayFirstCfg, PayFirstData);
  }
}
