/*
 * Groups the sign-in days by group number once, at construction.
 */
import { AbsConfig } from '#core/Config/AbsConfig';
import { PayWeekData } from './Item/PayWeekData';

/** The weekly sign-in. */
export class PayWeekCfg extends AbsConfig<PayWeekData> {
  static get ins(): PayWeekCfg {
    return PayWeekCfg.only(PayWeekCfg, PayWeekData);
  }

  private readonly groups = this.groupBy(row => row.group);

  /**
   * An unknown group gives null, so callers must check before iterating.
   */
  getDatasByGroup(group: number): readonly PayWeekData[] | null {
    return this.groups.get(group) ?? null;
  }
}
