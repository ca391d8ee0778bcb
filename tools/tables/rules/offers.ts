import { Constant } from '#game/Config/Ids/Constant';
import { FeatureId } from '#game/Config/Ids/FeatureId';
import { ItemId } from '#game/Config/Ids/ItemId';
import { ProductId } from '#game/Config/Ids/ProductId';
import { ProductType } from '#game/Config/Ids/ProductType';
import type { TypedRow, TypedTables } from '../TypedTables';
import type { Items } from './Shelf';

/** An offer with a statement of its worth. */
export interface Offer {
  table: string;
  row: TypedRow;
  /** The column with this statement. */
  column: string;
  /** The promised worth, as a percentage of the price. */
  promise: number;
  price: Items;
  items: Items;
  /** The first chapter in which it can be bought. */
  chapter: number;
}

type Terms = Omit<Offer, 'table' | 'row' | 'column'>;

/** All offers that state their worth, except discounts in the store itself. */
export function packs(tables: TypedTables): Offer[] {
  const soldForMoney = (feature: FeatureId) => (pack: any) => ({
    promise: pack.rebate,
    price: moneyFor(tables, pack.payId),
    items: pack.payItem,
    chapter: opening(tables, feature),
  });
  return [
    ...offers(tables, 'paySalePack', 'rebate', soldForMoney(FeatureId.SalePacks)),
    ...offers(tables, 'daySpecialOffer', 'rebate', soldForMoney(FeatureId.DailyOffers)),
    ...offers(tables, 'chapterGift', 'rebate', gift => ({
      promise: gift.rebate,
      price: gift.cost,
      items: gift.item,
      chapter: gift.chapter + 1,
    })),
    ...offers(tables, 'greatGift', 'rebate', gift => ({
      promise: worthAt(gift.rebate),
      price: gift.consume,
      items: gift.payItem,
      chapter: opening(tables, FeatureId.GiftPacks),
    })),
    // Bargaining starts at the full price. Items that the store does not sell have no other price.
    ...offers(tables, 'gangBargain', 'gold', good => ({
      promise: tables.hasValue('shop', 'itemId', good.item) ? 100 : 0,
      price: [[ItemId.Diamond, good.gold]],
      items: [[good.item, good.count]],
      chapter: opening(tables, FeatureId.Guild),
    })),
    ...offers(tables, 'constant', 'values', ({ id, values }) => ({
      promise: id === Constant.FundRebate ? values[1] : 0,
      price: moneyFor(tables, ProductId.Fund),
      items: tables.rows('payFund').flatMap(({ data }) => data.payItem2),
      chapter: opening(tables, FeatureId.Fund),
    })),
    ...offers(tables, 'constant', 'values', ({ id }) => ({
      promise: id === Constant.LimitPackCards ? 100 : 0,
      ...chosenPack(tables),
    })),
  ];
}

/** The discounts in the store, which are compared with its ordinary prices. */
export function discounts(tables: TypedTables): Offer[] {
  return offers(tables, 'shop', 'discount', good => ({
    promise: worthAt(good.discount),
    price: [[good.priceType, good.price]],
    items: [[good.itemId, good.itemCount]],
    chapter: opening(tables, FeatureId.Store),
  }));
}

function offers(tables: TypedTables, table: string, column: string, terms: (data: any) => Terms): Offer[] {
  return tables
    .rows(table)
    .map(row => ({ table, row, column, ...terms(row.data) }))
    .filter(({ promise }) => promise > 0);
}

/** Converts a discount, which is the price in tenths of the worth. */
const worthAt = (discount: number) => (discount > 0 ? 1000 / discount : 0);

/** The pack with one chosen hero of each quality. It must not be more expensive than the same heroes in the store. */
function chosenPack(tables: TypedTables): Omit<Terms, 'promise'> {
  const heroes = tables.rows('payLimitPack').map(({ data }) => data);
  const chosen = [...new Map(heroes.map(hero => [hero.quality, hero])).values()];
  return {
    price: moneyFor(tables, chosen[0]?.payId),
    items: chosen.flatMap(({ payItem }) => payItem),
    chapter: 1,
  };
}

/** The number of diamonds for the same price as a product. */
function moneyFor(tables: TypedTables, payId: number): Items {
  const products = tables.rows('pay').map(({ data }) => data);
  const amount = products.find(product => product.payId === payId)?.amount ?? 0;
  const rates = products
    .filter(({ type }) => type === ProductType.Diamonds)
    .map(({ gold, amount }) => gold / amount);
  return [[ItemId.Diamond, amount * Math.max(0, ...rates)]];
}

function opening(tables: TypedTables, feature: FeatureId): number {
  const row = tables.rows('actionOpen').find(({ data }) => data.id === feature);
  return (row?.data.openLevel ?? 0) + 1;
}
