import { tableRow } from '#core/Config/TableRow';

/** A pack that is offered for a short time. */
export class PayLimitPackData extends tableRow('payLimitPack', {
  id: 'int',
  payId: 'int',
  /** Of its card. */
  quality: 'int',
  /** The card's shards first. */
  payItem: 'pairs',
}) {}
