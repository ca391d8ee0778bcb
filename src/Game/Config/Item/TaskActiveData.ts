import { tableRow } from '#core/Config/TableRow';

/** A chest on the activity bar of a task list. */
export class TaskActiveData extends tableRow('taskActive', {
  id: 'int',
  /** The list, as in `TaskData`. */
  type: 'int',
  /** Points that open it. */
  active: 'int',
  reward: 'pairs',
}) {}
