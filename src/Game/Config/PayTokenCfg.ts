/*
 * Groups the levels by season at construction, then searches only the requested season. `maxLevel`
 * spans all seasons, so one season may end below it.
 */
import { AbsConfig } from '#core/Config/AbsConfig';
import { PayTokenData } from './Item/PayTokenData';

/** The levels of the battle pass. */
export class PayTokenCfg extends AbsConfig<PayTokenData> {
  static get ins(): PayTokenCfg {
    return PayTokenCfg.only(PayTokenCfg, PayTokenData);
  }

  private readonly groups = this.groupBy(row => row.group);

  /** The highest level of all seasons. */
  readonly maxLevel = Math.max(0, ...this.list.map(row => row.level));

  getDatasByGroup(group: number): readonly PayTokenData[] | null {
    return this.groups.get(group) ?? null;
  }

  /**
   * Null if the season is unknown or has no such level.
   */
  getDataByGroupAndLevel(group: number, level: number): PayTokenData | null {
    return this.getDatasByGroup(group)?.find(row => row.level === level) ?? null;
  }
}
