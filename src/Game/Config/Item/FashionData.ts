import { tableRow } from '#core/Config/TableRow';
import { statColumnsWithoutDex } from './StatColumns';

/** A level of a skin of the king hero. */
export class FashionData extends tableRow('fashion', {
  id: 'int',
  fashionId: 'int',
  /** From 0, not yet owned. */
  level: 'int',
  name: 'text',
  langNameId: 'int?',
  /** Its picture, and the model in the show case. */
  icon: 'string',
  /** Its model in battles. */
  model: 'string',
  /** Price of the next level. */
  costChip: 'pairs',
  ...statColumnsWithoutDex,
}) {}
