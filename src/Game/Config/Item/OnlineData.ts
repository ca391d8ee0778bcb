import { tableRow } from '#core/Config/TableRow';

/** A reward for time online. */
export class OnlineData extends tableRow('online', {
  id: 'int',
  name: 'text',
  /** Minutes. */
  param: 'int',
  reward: 'pairs',
}) {}
