/*
 * Groups the gifts by series once, so fetching a series needs no search.
 */
import { AbsConfig } from '#core/Config/AbsConfig';
import { PayDayGiftData } from './Item/PayDayGiftData';

/** The gifts for recharging on several days. */
export class PayDayGiftCfg extends AbsConfig<PayDayGiftData> {
  static get ins(): PayDayGiftCfg {
    return PayDayGiftCfg.only(PayDayGiftCfg, PayDayGiftData);
  }

  private readonly types = this.groupBy(row => row.type);

  /**
   * A series without rows gives null, not an empty list.
   */
  getDatasByType(type: number): readonly PayDayGiftData[] | null {
    return this.types.get(type) ?? null;
  }
}
