import { tableRow } from '#core/Config/TableRow';

/** An offer of the day. */
export class DaySpecialOfferData extends tableRow('daySpecialOffer', {
  /** Also the name of its picture. */
  id: 'int',
  /** The product, 0 for a gift. */
  payId: 'int',
  payItem: 'pairs',
  /** Per cent. */
  rebate: 'int',
  /** Purchases a day. */
  limit: 'int',
  name: 'text',
}) {}
