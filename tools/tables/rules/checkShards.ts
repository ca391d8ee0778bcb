import { complain, type TypedTables } from '../TypedTables';

/** The first item in the price of the first level is their own shard. */
const COLLECTED = {
  card: 'levelUp',
  pet: 'costChip',
  artifact: 'costChip',
  formation: 'costChip',
  fashion: 'costChip',
};

/** Where items are always available, bought or won, and the column with the item. */
const ALWAYS_OPEN = { shop: 'itemId', funcShop: 'itemId', chapterGift: 'item', chapter: 'reward' };

/** Players who have missed an event must still be able to collect everything. */
export function checkShards(tables: TypedTables): string[] {
  const offered = new Set(
    Object.entries(ALWAYS_OPEN).flatMap(([table, column]) =>
      tables.rows(table).flatMap(({ data }) => idsIn(data[column])),
    ),
  );
  return Object.entries(COLLECTED).flatMap(([table, column]) =>
    tables
      .rows(table)
      .filter(({ data }) => data.level === 0 && data[column].length > 0 && !offered.has(data[column][0][0]))
      .map(row => complain(table, row, column, 'its shards are to be had nowhere for good')),
  );
}

/** A cell holds one id or a list of items with their counts. */
const idsIn = (cell: number | number[][]): number[] =>
  Array.isArray(cell) ? cell.map(([id]) => id) : [cell];
