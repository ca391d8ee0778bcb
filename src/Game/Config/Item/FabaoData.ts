import { tableRow } from '#core/Config/TableRow';

/** A level of a piece of equipment. */
export class FabaoData extends tableRow('fabao', {
  id: 'int',
  /** Its item. */
  fabaoId: 'int',
  name: 'string?',
  langNameId: 'int?',
  /** From 1. */
  level: 'int',
  quality: 'int?',
  icon: 'string?',
  /** What breaking it up gives back. */
  recycle: 'pairs',
  atk: 'float',
  dex: 'float',
}) {}
