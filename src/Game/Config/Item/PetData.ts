import { tableRow } from '#core/Config/TableRow';
import { statColumns } from './StatColumns';

/** A level of a pet. */
export class PetData extends tableRow('pet', {
  id: 'int',
  petId: 'int',
  /** From 0, not yet owned. */
  level: 'int',
  name: 'text',
  langNameId: 'int?',
  icon: 'string',
  model: 'string',
  /** Stage that the level needs. */
  stageLimit: 'int',
  skill: 'ints',
  /** Price of the next step. */
  costChip: 'pairs',
  ...statColumns,
}) {}
