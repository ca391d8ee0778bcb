import { Constant } from '#game/Config/Ids/Constant';
import { FeatureId } from '#game/Config/Ids/FeatureId';
import { ItemId } from '#game/Config/Ids/ItemId';
import { ProductId } from '#game/Config/Ids/ProductId';
import { ProductType } from '#game/Config/Ids/ProductType';
import type { TypedRow, TypedTables } from '../TypedTables';
import type { Items } from './Shelf';

/** Something for sale that says what it is worth. */
export interface Offer {
  table: string;
  row: TypedRow;
  /** Where it says so. */
  column: string;
  /** The worth that it promises, in per cent of the price. */
  promise: number;
  price: Items;
  items: Items;
  /** The first chapter in which it can be bought. */
  chapter: number;
}

type Terms = Omit<Offer, 'table' | 'row' | 'column'>;

/** Everything that is sold with a word about its worth, but for discounts in the store itself. */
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
    // Haggling begins at the full price. What the store does not sell has no other.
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

/** Those of the store, which are measured against its ordinary prices. */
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

/** From a discount, which tells how many tenths of the worth are to pay. */
const worthAt = (discount: number) => (discount > 0 ? 1000 / discount : 0);

/** The pack in which a player chooses a hero of each quality: it costs no more than they do in the store. */
function chosenPack(tables: TypedTables): Omit<Terms, 'promise'> {
  const heroes = tables.rows('payLimitPack').map(({ data }) => data);
  const chosen = [...new Map(heroes.map(hero => [hero.quality, hero])).values()];
  return {
    price: moneyFor(tables, chosen[0]?.payId),
    items: chosen.flatMap(({ payItem }) => payItem),
    chapter: 1,
  };
}

/** The diamonds that could be had for the price of a product. */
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
