import { tableRow } from '#core/Config/TableRow';

/** A level of a guild. */
export class GangData extends tableRow('gang', {
  id: 'int',
  level: 'int',
  /** Completes the level. */
  exp: 'int',
  /** Most members. */
  member: 'int',
  viceLeader: 'int?',
  elder: 'int?',
}) {}
