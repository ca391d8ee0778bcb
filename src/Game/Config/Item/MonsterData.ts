import { tableRow } from '#core/Config/TableRow';
import { statColumns } from './StatColumns';

/** A monster. */
export class MonsterData extends tableRow('monster', {
  id: 'int',
  name: 'text',
  level: 'int?',
  /** 2 jumps over cells of land type 3, 3 flies. */
  type: 'int',
  /** 2 is a boss. Its tag is 50 more. */
  kind: 'int',
  model: 'string',
  scale: 'float',
  skill: 'ints',
  job: 'ints',
  ...statColumns,
  desc: 'text',
  tag: 'ints',
}) {}
