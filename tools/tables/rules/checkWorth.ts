/*
 * Compares the worth that packs and discounts promise with what their items would cost in the
 * store. A Shelf is built for each main chapter, because prices depend on the chapter, and an
 * offer is judged by the chapter where it holds least.
 */
import { ChapterType } from '#game/Config/Ids/ChapterType';
import { complain, type TypedTables } from '../TypedTables';
import { discounts, type Offer, packs } from './offers';
import { Shelf } from './Shelf';

/** The promised worth of offers must be true at the store's prices, in every chapter. */
export function checkWorth(tables: TypedTables): string[] {
  const chapters = tables.rows('chapter').filter(({ data }) => data.type === ChapterType.Main);
  // Packs must hold even against discounted prices. Discounts are measured on shelves without
  // discounted goods, since a shelf keeps the lowest price it meets.
  const shelves = (withDiscounts: boolean) =>
    new Map(chapters.map(({ data: { id } }) => [id, new Shelf(tables, id, withDiscounts)]));
  return [
    ...findEmptyPromises(packs(tables), shelves(true)),
    ...findEmptyPromises(discounts(tables), shelves(false)),
  ];
}

function findEmptyPromises(offers: readonly Offer[], shelves: ReadonlyMap<number, Shelf>): string[] {
  return offers.flatMap(({ table, row, column, promise, price, items, chapter: first }) => {
    // Chapters before the offer appears don't count. Items worth 600 diamonds at a price of 200
    // hold 300 %.
    const [worst] = [...shelves]
      .filter(([chapter]) => chapter >= first)
      .map(([chapter, shelf]) => ({ chapter, worth: (100 * shelf.worth(items)) / shelf.worth(price) }))
      .sort((a, b) => a.worth - b.worth);
    // Both sides are rounded, so 299.6 fulfils a promise of 300, but 299.4 doesn't. The message
    // rounds down and thus shows a number below the promise.
    if (!worst || Math.round(worst.worth) >= Math.round(promise)) return [];
    const held = `${Math.floor(worst.worth)} % by the store's prices in chapter ${worst.chapter}`;
    return complain(table, row, column, `promises ${Math.round(promise)} % of the price, but holds ${held}`);
  });
}
