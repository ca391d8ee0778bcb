import { tableRow } from '#core/Config/TableRow';

/** A reward of the diamond fund. */
export class PayFundData extends tableRow('payFund', {
  id: 'int',
  /** It can be taken after that chapter. */
  chapter: 'int',
  payItem1: 'pairs',
  /** For owners of the fund. */
  payItem2: 'pairs',
}) {}
