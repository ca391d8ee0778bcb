import type { ChapterData } from '../../../Config/Item/ChapterData';
import type { ChapterRoundData } from '../../../Config/Item/ChapterRoundData';

export enum DescribeType {
  /** A wave, with what its box holds. */
  Wave = 1,
  Chapter = 2,
}

/** What is to be told about: a wave, or a whole chapter. */
export class ChapterDescribeVo {
  constructor(data: ChapterRoundData);
  constructor(data: ChapterRoundData, type: DescribeType.Wave);
  constructor(data: ChapterData, type: DescribeType.Chapter);
  constructor(
    readonly data: ChapterRoundData | ChapterData,
    readonly type = DescribeType.Wave,
  ) {}
}
