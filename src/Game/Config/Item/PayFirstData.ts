import { tableRow } from '#core/Config/TableRow';

/** What a day after the first recharge brings. */
export class PayFirstData extends tableRow('payFirst', {
  id: 'int',
  payId: 'int?',
  name: 'string?',
  day: 'int',
  payItem: 'pairs',
  privileges: 'ints',
}) {}
