import { tableRow } from '#core/Config/TableRow';

/** A good of the store. */
export class ShopData extends tableRow('shop', {
  id: 'int',
  langNameId: 'int',
  name: 'string?',
  background: 'string',
  /** Section: 1 the goods of the day, 3 those that are always there. */
  type: 'int?',
  /** Place in the goods of the day. A refresh draws one of those that share it. */
  kind: 'int?',
  /** Empty to show the item. */
  icon: 'string',
  /** Tenths to pay, 0 for no discount. */
  discount: 'int',
  /** Video goods that come without a video. */
  free: 'int',
  /** 1 gold, 2 diamonds, 3 a video. */
  priceType: 'int',
  price: 'int',
  /** Purchases until the next refresh, 0 for no limit. */
  limitNum: 'int',
  itemId: 'int',
  itemCount: 'int',
  boxRefreshTime: 'int?',
  /** Added to the count in chapter 1, 2 and so on. */
  moneyAdd: 'ints',
  langDescId: 'int',
  desc: 'string?',
}) {}
