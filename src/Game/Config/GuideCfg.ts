import { AbsConfig } from '#core/Config/AbsConfig';
import { GuideData } from './Item/GuideData';

/** The steps of the tutorial. */
export class GuideCfg extends AbsConfig<GuideData> {
  static get ins(): GuideCfg {
    return GuideCfg.only(GuideCfg, GuideData);
  }

  private readonly guides = this.groupBy(row => row.id);

  /** The steps of a guide; null when there is no such guide. */
  getGuide(id: number): readonly GuideData[] | null {
    return this.guides.get(id) ?? null;
  }
}
