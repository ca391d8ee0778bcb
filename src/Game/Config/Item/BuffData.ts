import { tableRow } from '#core/Config/TableRow';

/** A lasting effect on a unit of a battle. */
export class BuffData extends tableRow('buff', {
  id: 'int',
  name: 'string?',
  /** What it does: the number of its class, or one of the attribute modes. */
  mod: 'int',
  param: 'floats',
  /** Seconds. */
  time: 'float',
  /** 1 counts all buffs of the same `mod` towards `overlay`, else those of the same id. */
  overType: 'int',
  /** The maximum number of buffs at a time, 0 for no limit. */
  overlay: 'int',
  desc: 'string?',
  icon: 'string?',
  effect: 'string',
  loop: 'bool',
  /** The effect follows the unit. */
  bind: 'bool',
  /** See `BuffType`. */
  bufftype: 'int',
  paramDesc: 'string?',
}) {}
