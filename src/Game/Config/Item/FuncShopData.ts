import { tableRow } from '#core/Config/TableRow';

/** A good of the arena's, the guild's or the exchange shop. */
export class FuncShopData extends tableRow('funcShop', {
  id: 'int',
  /** 1 arena, 2 guild, 3 exchange. */
  type: 'int',
  /** 0 no limit, 1 a day, 2 a week. */
  limitType: 'int',
  limitNum: 'int',
  /** Arena grade or guild level that it needs. */
  limit: 'int',
  /** Item to pay with. */
  currency: 'int',
  price: 'int',
  discountPrice: 'int',
  /** Tenths to pay, 0 for no discount. */
  discount: 'int',
  /** Purchases at the lower price, 0 for all. */
  discountLimit: 'int',
  itemId: 'int',
  itemCount: 'int',
}) {}
