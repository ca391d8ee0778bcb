import { tableRow } from '#core/Config/TableRow';

/** A level of the battle pass. */
export class PayTokenData extends tableRow('payToken', {
  id: 'int',
  /** Season. */
  group: 'int',
  /** From 1, rising within the season. */
  level: 'int',
  /** Experience that completes it. */
  power: 'int',
  payItem1: 'pairs',
  /** Advanced track. */
  payItem2: 'pairs',
  /** Luxury track. */
  payItem3: 'pairs',
}) {}
