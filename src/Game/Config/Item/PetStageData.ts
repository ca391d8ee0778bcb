import { tableRow } from '#core/Config/TableRow';

/** A stage of a pet. */
export class PetStageData extends tableRow('petStage', {
  id: 'int',
  petId: 'int',
  /** From 1. */
  stage: 'int',
  name: 'text',
  langNameId: 'int?',
  /** The pet's level that it needs. */
  levelLimit: 'int',
  /** Entries that it grants; the first may name the skill that the pet is shown with. */
  entrys: 'ints',
  /** Price of reaching it. */
  costChip: 'pairs',
  desc: 'text',
}) {}
