import { tableRow } from '#core/Config/TableRow';

/** A stage of a divine weapon. */
export class ArtifactStageData extends tableRow('artifactStage', {
  id: 'int',
  artifactId: 'int',
  stage: 'int',
  name: 'text',
  langNameId: 'int?',
  levelLimit: 'int?',
  /** Entries that it grants. */
  entrys: 'ints',
  /** Price of reaching it. */
  costChip: 'pairs',
  desc: 'text',
  langDescId: 'int?',
}) {}
