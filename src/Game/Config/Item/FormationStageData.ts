import { tableRow } from '#core/Config/TableRow';

/** A stage of a star chart. */
export class FormationStageData extends tableRow('formationStage', {
  id: 'int',
  formationId: 'int',
  stage: 'int',
  name: 'text',
  langNameId: 'int?',
  points: 'points?',
  ptIdx: 'int?',
  levelLimit: 'int?',
  /** Entries that it grants. */
  entrys: 'ints',
  /** Price of reaching it. */
  costChip: 'pairs',
  desc: 'text',
  langDescId: 'int?',
}) {}
