import { tableRow } from '#core/Config/TableRow';

/** A card that brings gifts and privileges for some days: 1 without ads, 2 for a month. */
export class PayCardData extends tableRow('payCard', {
  id: 'int',
  name: 'string?',
  payId: 'int',
  day: 'int',
  dailyItem: 'pairs',
  privileges: 'ints',
  desc: 'string?',
}) {}
