import { AbsConfig } from '#core/Config/AbsConfig';
import { ChapterGiftData } from './Item/ChapterGiftData';

/** The packs that are sold after certain chapters. */
export class ChapterGiftCfg extends AbsConfig<ChapterGiftData> {
  static get ins(): ChapterGiftCfg {
    return ChapterGiftCfg.only(ChapterGiftCfg, ChapterGiftData);
  }
}
