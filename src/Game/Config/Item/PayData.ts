import { tableRow } from '#core/Config/TableRow';

/** A product for real money, as it is sold on one channel. */
export class PayData extends tableRow('pay', {
  id: 'int',
  payId: 'int',
  /** Empty for all channels without a row of their own. */
  channel: 'string',
  name: 'text',
  langNameId: 'int?',
  amount: 'float',
  symbol: 'string',
  /** 1 diamonds, 2 a card of `PayCardCfg`, 3 first recharge. */
  type: 'int',
  /** The card. */
  subType: 'int',
  discount: 'int?',
  /** Diamonds. */
  gold: 'int',
  /** More diamonds the first time. */
  firstGold: 'int',
  payItem: 'pairs',
  payExp: 'int?',
  isFirstPay: 'int?',
  icon: 'string',
  desc: 'text',
  langDescId: 'int?',
}) {}
