import { tableRow } from '#core/Config/TableRow';

/** A possible result of a drop group. */
export class DropData extends tableRow('drop', {
  id: 'int',
  groupId: 'int',
  /** 0 for nothing. */
  itemId: 'int',
  minLevel: 'int',
  maxLevel: 'int',
  minNum: 'int',
  maxNum: 'int',
  /** Weight. */
  rand: 'int',
}) {}
