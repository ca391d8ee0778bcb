import { tableRow } from '#core/Config/TableRow';
import { statColumns } from './StatColumns';

/** A level of the king hero. */
export class HeroData extends tableRow('hero', {
  /** The level. */
  id: 'int',
  /** Price of the next level. */
  costChip: 'pairs',
  job: 'ints',
  skill: 'ints',
  ...statColumns,
}) {}
