import { AbsConfig } from '#core/Config/AbsConfig';
import { ConstantCfg } from './ConstantCfg';
import { Constant } from './Ids/Constant';
import { PayLimitPackData } from './Item/PayLimitPackData';

/** The packs that are offered for a short time. */
export class PayLimitPackCfg extends AbsConfig<PayLimitPackData> {
  static get ins(): PayLimitPackCfg {
    return PayLimitPackCfg.only(PayLimitPackCfg, PayLimitPackData);
  }

  private readonly packs = this.groupBy(row => row.quality);

  /** The qualities for which there are packs, the highest first. */
  readonly qualitys = [...this.packs.keys()].sort((a, b) => b - a);

  getDataByQuality(quality: number): readonly PayLimitPackData[] {
    return this.packs.get(quality) ?? [];
  }

  /** How many shards of a hero of this quality the pack contains. */
  getShards(quality: number): number {
    const values = ConstantCfg.ins.getValues(Constant.LimitPackCards) ?? [];
    // Pairs of quality and amount.
    return values.find((_, index) => index % 2 === 1 && values[index - 1] === quality) ?? 0;
  }
}
