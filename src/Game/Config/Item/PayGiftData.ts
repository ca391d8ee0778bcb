import { tableRow } from '#core/Config/TableRow';

/** A gift for the total of all recharges. */
export class PayGiftData extends tableRow('payGift', {
  id: 'int',
  amount: 'float',
  item: 'pairs',
}) {}
