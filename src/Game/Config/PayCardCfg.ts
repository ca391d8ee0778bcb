import { AbsConfig } from '#core/Config/AbsConfig';
import { PayCardData } from './Item/PayCardData';

/** The cards that are bought for some days. */
export class PayCardCfg extends AbsConfig<PayCardData> {
  static get ins(): PayCardCfg {
    return PayCardCfg.only(PayCardCfg, PayCardData);
  }

  getCardByPayId(payId: number): PayCardData | null {
    return this.list.find(row => row.payId === payId) ?? null;
  }
}
