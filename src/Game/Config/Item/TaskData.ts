import { tableRow } from '#core/Config/TableRow';

/** A task. */
export class TaskData extends tableRow('task', {
  id: 'int',
  /** 1 day, 2 week, 3 guild, 4 seven-day goals. */
  type: 'int',
  /** Of the seven-day goals. */
  day: 'int',
  /** See `TaskKind`: what is to be done, and where its button leads. */
  taskType: 'int',
  name: 'text',
  langNameId: 'int?',
  param: 'ints',
  count: 'int',
  reward: 'pairs',
  active: 'int?',
}) {}
