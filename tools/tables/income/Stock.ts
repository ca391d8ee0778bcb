/** Costs and rewards as tables write them. */
export type Items = readonly (readonly number[])[];

/** Amounts of things by their item ids. */
export class Stock {
  readonly counts = new Map<number, number>();

  count(id: number): number {
    return this.counts.get(id) ?? 0;
  }

  add(items: Items, times = 1): void {
    for (const [id, count] of items) this.counts.set(id, this.count(id) + count * times);
  }
}
