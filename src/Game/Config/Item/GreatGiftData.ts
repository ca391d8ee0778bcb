import { tableRow } from '#core/Config/TableRow';

/** A gift pack of the day or the week. */
export class GreatGiftData extends tableRow('greatGift', {
  id: 'int',
  /** 1 day, 2 week. */
  type: 'int',
  /** 0 free, 1 for items, 2 for a video. */
  costType: 'int',
  consume: 'pairs',
  payItem: 'pairs',
  /** Tenths to pay, 0 for no discount. */
  rebate: 'int',
  limit: 'int',
  name: 'text',
}) {}
