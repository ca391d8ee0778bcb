import { tableRow } from '#core/Config/TableRow';

/** A pack that a chapter brings. */
export class ChapterGiftData extends tableRow('chapterGift', {
  id: 'int',
  /** It can be bought after that chapter. */
  chapter: 'int',
  cost: 'pairs',
  item: 'pairs',
  /** Per cent. */
  rebate: 'int',
  /** Purchases for ever. */
  limit: 'int',
}) {}
