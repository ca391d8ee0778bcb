import { tableRow } from '#core/Config/TableRow';
import { statColumnsWithoutDex } from './StatColumns';

/** A level of a divine weapon, which strengthens cards of some sizes. */
export class ArtifactData extends tableRow('artifact', {
  id: 'int',
  artifactId: 'int',
  /** From 0, not yet owned. */
  level: 'int',
  name: 'text',
  langNameId: 'int?',
  icon: 'string',
  model: 'string?',
  /** Stage that the level needs. */
  stageLimit: 'int',
  /** Price of the next step. */
  costChip: 'pairs',
  /** Sizes of the cards that it strengthens. */
  gridCount: 'ints',
  ...statColumnsWithoutDex,
}) {}
