import { AbsConfig } from '#core/Config/AbsConfig';
import { ChapterCorrectionData } from './Item/ChapterCorrectionData';

/** The texts that the server can put in place of the chapters' own. */
export class ChapterCorrectionCfg extends AbsConfig<ChapterCorrectionData> {
  static get ins(): ChapterCorrectionCfg {
    return ChapterCorrectionCfg.only(ChapterCorrectionCfg, ChapterCorrectionData);
  }
}
