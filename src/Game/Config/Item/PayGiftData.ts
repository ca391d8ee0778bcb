import { tableRow } from '#core/Config/TableRow';

/** A gift for all that was ever recharged. */
export class PayGiftData extends tableRow('payGift', {
  id: 'int',
  amount: 'float',
  item: 'pairs',
}) {}
