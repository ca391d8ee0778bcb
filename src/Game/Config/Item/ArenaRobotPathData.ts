import { tableRow } from '#core/Config/TableRow';

/** Where a computer opponent builds. */
export class ArenaRobotPathData extends tableRow('arenaRobotPath', {
  id: 'int',
  /** The document with its cells in walking order; the second is the door. */
  path: 'string',
}) {}
