import { tableRow } from '#core/Config/TableRow';

/** A day of the weekly sign-in. */
export class PayWeekData extends tableRow('payWeek', {
  id: 'int',
  group: 'int',
  day: 'int',
  payItem1: 'pairs',
  /** Paid track. */
  payItem2: 'pairs',
}) {}
