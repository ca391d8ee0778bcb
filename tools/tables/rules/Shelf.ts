import { Constant } from '#game/Config/Ids/Constant';
import { ItemId } from '#game/Config/Ids/ItemId';
import { PayWay } from '#game/Config/Ids/PayWay';
import type { TypedTables } from '../TypedTables';

/** Scrolls, by the constants with the price of a missing one. */
const SCROLLS = new Map([
  [Constant.RecruitTicket, ItemId.RecruitTicket],
  [Constant.GoldenRecruitTicket, ItemId.GoldenTicket],
]);

export type Items = readonly (readonly [item: number, count: number])[];

/**
 * The prices of items in diamonds, for a player who has reached a chapter: in later chapters, diamonds buy more gold.
 * The lowest price counts. Items that are only sold for guild coins or jade have no price.
 */
export class Shelf {
  private readonly prices = new Map<number, number>([[ItemId.Diamond, 1]]);

  constructor(tables: TypedTables, chapter: number, withDiscounts: boolean) {
    for (const { data } of tables.rows('constant')) {
      const scroll = SCROLLS.get(data.id);
      if (scroll) this.note(scroll, this.worth([data.values]));
    }
    // Diamonds first, since these prices determine the value of gold.
    for (const way of [PayWay.Diamond, PayWay.Gold]) {
      for (const { data } of tables.rows('shop')) {
        const { priceType, discount, price, itemId, itemCount, moneyAdd } = data;
        if (priceType !== way || (discount > 0 && !withDiscounts)) continue;
        this.note(itemId, this.worth([[priceType, price]]) / (itemCount + (moneyAdd[chapter - 1] ?? 0)));
      }
    }
  }

  worth(items: Items): number {
    return items.reduce((sum, [item, count]) => sum + count * (this.prices.get(item) ?? 0), 0);
  }

  private note(item: number, price: number): void {
    this.prices.set(item, Math.min(price, this.prices.get(item) ?? price));
  }
}
