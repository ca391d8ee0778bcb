import { AbsConfig } from '#core/Config/AbsConfig';
import { FashionData } from './Item/FashionData';

/** The skins of the king hero. */
export class FashionCfg extends AbsConfig<FashionData> {
  /** What the king wears at first. */
  static readonly DEFAULT_SKIN = 101;

  static get ins(): FashionCfg {
    return FashionCfg.only(FashionCfg, FashionData);
  }

  /** The levels of each skin. */
  readonly skins = this.groupBy(row => row.fashionId);

  getDataByLevel(fashionId: number, level = 0): FashionData | null {
    return this.skins.get(fashionId)?.find(row => row.level === level) ?? null;
  }

  getMaxLevel(fashionId: number): number {
    return Math.max(0, (this.skins.get(fashionId)?.length ?? 0) - 1);
  }

  /** The model in which a player's king is shown; a player without a skin wears the default one. */
  getShowModel(fashionId: number): string {
    return this.getDataByLevel(fashionId > 0 ? fashionId : FashionCfg.DEFAULT_SKIN)?.icon ?? '';
  }
}
