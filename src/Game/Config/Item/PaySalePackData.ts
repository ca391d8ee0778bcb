import { tableRow } from '#core/Config/TableRow';

/** A pack of the store. */
export class PaySalePackData extends tableRow('paySalePack', {
  id: 'int',
  payId: 'int',
  day: 'int?',
  payItem: 'pairs',
  /** Per cent. */
  rebate: 'int',
  limit: 'int',
}) {}
