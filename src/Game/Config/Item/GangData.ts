import { tableRow } from '#core/Config/TableRow';

/** A level of a guild. */
export class GangData extends tableRow('gang', {
  id: 'int',
  level: 'int',
  /** Experience that completes the level. */
  exp: 'int',
  /** The maximum number of members. */
  member: 'int',
  viceLeader: 'int?',
  elder: 'int?',
}) {}
