import { tableRow } from '#core/Config/TableRow';

/** A reward for time online. */
export class OnlineData extends tableRow('online', {
  id: 'int',
  name: 'string',
  /** Minutes. */
  param: 'int',
  reward: 'pairs',
}) {}
