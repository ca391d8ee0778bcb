import { AbsConfig } from '#core/Config/AbsConfig';
import { PayData } from './Item/PayData';

/** The products for real money. */
export class PayCfg extends AbsConfig<PayData> {
  static get ins(): PayCfg {
    return PayCfg.only(PayCfg, PayData);
  }

  private readonly types = this.groupBy(row => `${row.type}_${row.channel}`);
  private readonly products = new Map(this.list.map(row => [`${row.payId}_${row.channel}`, row]));

  /** The products of a type that a channel sells; if it has none of its own, those for all channels. */
  getDatasByType(channel: string, type: number): readonly PayData[] | null {
    return this.types.get(`${type}_${channel}`) ?? this.types.get(`${type}_`) ?? null;
  }

  /** A product as a channel sells it. */
  getDataByPayId(payId: number, channel: string): PayData | null {
    return this.products.get(`${payId}_${channel}`) ?? this.products.get(`${payId}_`) ?? null;
  }
}
