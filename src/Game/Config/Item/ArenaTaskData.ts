import { tableRow } from '#core/Config/TableRow';

/** A task of the arena. */
export class ArenaTaskData extends tableRow('arenaTask', {
  id: 'int',
  /** 1 stamina spent today, 2 matches of the season. */
  type: 'int',
  taskType: 'int?',
  desc: 'text',
  count: 'int',
  award: 'pairs',
}) {}
