import { tableRow } from '#core/Config/TableRow';

/** A gift for recharging on several days. */
export class PayDayGiftData extends tableRow('payDayGift', {
  id: 'int',
  /** Series, 1 or 2. */
  type: 'int',
  day: 'int',
  /** The amount to recharge on that day. */
  amount: 'float',
  payItem1: 'pairs',
  /** On some days, shown on the bar. */
  payItem2: 'pairs',
}) {}
