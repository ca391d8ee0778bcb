import { AbsConfig } from '#core/Config/AbsConfig';
import { ChapterCorrectionData } from './Item/ChapterCorrectionData';

/** The texts with which the server can replace those of the chapters. */
export class ChapterCorrectionCfg extends AbsConfig<ChapterCorrectionData> {
  static get ins(): ChapterCorrectionCfg {
    return ChapterCorrectionCfg.only(ChapterCorrectionCfg, ChapterCorrectionData);
  }
}
