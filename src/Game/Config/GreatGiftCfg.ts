import { AbsConfig } from '#core/Config/AbsConfig';
import { GreatGiftData } from './Item/GreatGiftData';

/** The gift packs of the day and the week. */
export class GreatGiftCfg extends AbsConfig<GreatGiftData> {
  static get ins(): GreatGiftCfg {
    return GreatGiftCfg.only(GreatGiftCfg, GreatGiftData);
  }

  private readonly types = this.groupBy(row => row.type);

  getDatasByType(type: number): readonly GreatGiftData[] | null {
    return this.types.get(type) ?? null;
  }
}
