import { tableRow } from '#core/Config/TableRow';

/** A pack that is sold after a certain chapter. */
export class ChapterGiftData extends tableRow('chapterGift', {
  id: 'int',
  /** It can be bought after that chapter. */
  chapter: 'int',
  cost: 'pairs',
  item: 'pairs',
  /** Per cent. */
  rebate: 'int',
  /** Purchases in all. */
  limit: 'int',
}) {}
