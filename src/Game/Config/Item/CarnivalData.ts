import { tableRow } from '#core/Config/TableRow';

/** A goal of the carnival. */
export class CarnivalData extends tableRow('carnival', {
  id: 'int',
  type: 'int?',
  round: 'int',
  /** Recruit points. */
  amount: 'int',
  payItem1: 'pairs',
  /** For the whole round, at one of its goals. */
  payItem2: 'pairs',
}) {}
