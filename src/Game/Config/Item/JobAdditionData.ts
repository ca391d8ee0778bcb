import { tableRow } from '#core/Config/TableRow';
import { statColumns } from './StatColumns';

/** The bonus for several cards of one job. */
export class JobAdditionData extends tableRow('jobAddition', {
  /** The higher the better. */
  id: 'int',
  /** Exactly this many cards. */
  amount: 'int',
  icon: 'string',
  desc: 'text',
  langDescId: 'int?',
  color: 'color',
  ...statColumns,
}) {}
