import { tableRow } from '#core/Config/TableRow';
import { statColumnsWithoutDex } from './StatColumns';

/** A level of a star chart, which strengthens cards of some jobs. */
export class FormationData extends tableRow('formation', {
  id: 'int',
  formationId: 'int',
  /** From 0, not yet owned. */
  level: 'int',
  name: 'text',
  langNameId: 'int?',
  icon: 'string',
  /** Where its stars stand on the picture. */
  points: 'points',
  model: 'string?',
  /** Stage that the level needs. */
  stageLimit: 'int',
  /** Job tags of the cards that it strengthens. */
  jobs: 'ints',
  /** Price of the next step. */
  costChip: 'pairs',
  ...statColumnsWithoutDex,
}) {}
