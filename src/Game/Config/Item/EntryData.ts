import { tableRow } from '#core/Config/TableRow';

/** A gift of equipment, slots and stages to the units of a player. */
export class EntryData extends tableRow('entry', {
  id: 'int',
  name: 'text',
  /** 1 attribute, 2 skill, 3 buff. */
  type: 'int',
  /** Entries of one group replace each other. */
  group: 'int',
  /** Who gets it: 1 hero, 2 soldiers, 3 cards, 4 pets, 5 cards by size, 6 cards by job. */
  ranges: 'ints',
  cardJobs: 'ints',
  /** Empty for all cards. */
  cardIds: 'ints',
  /** Empty for all pets. */
  petIds: 'ints',
  gridCount: 'ints',
  /** Field of `Attr`. */
  attr: 'string',
  /** The amount, or the id of the skill or buff. */
  param: 'float',
}) {}
