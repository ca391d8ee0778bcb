import { tableRow } from '#core/Config/TableRow';
import type { ItemAmount } from '../../Info/ItemAmount';

/** How a piece of equipment is refined in a range of its levels. */
export class RefineData extends tableRow('refine', {
  id: 'int',
  fabaoId: 'int',
  /** First and last level. */
  levels: 'ints',
  consume: 'pairs',
  refined: 'int?',
  quota: 'int?',
  group: 'int?',
  attGroup: 'int?',
  weight: 'int?',
  /** Entries that it can carry. */
  maxCount: 'int',
}) {
  /** The price while this many entries are locked. Each of them triples it. */
  costWith(locked: number): ItemAmount {
    return this.consume.map(([id, count]) => [id, count * 3 ** locked]);
  }
}
