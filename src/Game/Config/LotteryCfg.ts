/*
 * Separates the levels of each recruit draw, grouped once at construction, from its video draw,
 * which is searched for in the whole list on each call.
 */
import { AbsConfig } from '#core/Config/AbsConfig';
import { LotteryData } from './Item/LotteryData';

const LEVEL = 1;
const VIDEO = 2;

/** The recruit draws. */
export class LotteryCfg extends AbsConfig<LotteryData> {
  static get ins(): LotteryCfg {
    return LotteryCfg.only(LotteryCfg, LotteryData);
  }

  /**
   * Video rows are filtered out first, so a level lookup can't return one, whatever its `level`
   * column holds.
   */
  private readonly levels = this.groupBy(
    row => row.lotteryType,
    this.list.filter(row => row.type === LEVEL),
  );

  getDatasByType(lotteryType: number): readonly LotteryData[] | null {
    return this.levels.get(lotteryType) ?? null;
  }

  /**
   * Null for an unknown type as well as for a missing level.
   */
  getDataByTypeAndLevel(lotteryType: number, level: number): LotteryData | null {
    return this.getDatasByType(lotteryType)?.find(row => row.level === level) ?? null;
  }

  /** The draw for a video. */
  getAdsDataByType(lotteryType: number): LotteryData | null {
    return this.list.find(row => row.lotteryType === lotteryType && row.type === VIDEO) ?? null;
  }
}
