import { tableRow } from '#core/Config/TableRow';

/** A line of the guild's log. */
export class GangLogData extends tableRow('gangLog', {
  id: 'int',
  logId: 'int',
  language: 'int?',
  /** Rich text with placeholders. */
  context: 'string',
  txt: 'string?',
}) {}
