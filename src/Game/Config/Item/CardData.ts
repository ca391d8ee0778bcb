import { tableRow } from '#core/Config/TableRow';
import { statColumns } from './StatColumns';

/** A card at one of its levels; level 0 is the card that the player does not own yet. */
export class CardData extends tableRow('card', {
  id: 'int',
  cardId: 'int',
  name: 'text',
  langNameId: 'int',
  /** Stands in front of the name on the card's own screen. */
  aka: 'text',
  langAkaId: 'int?',
  chapter: 'int?',
  /** Place in the roster. */
  sort: 'int',
  quality: 'int',
  level: 'int',
  /** See `CardType`. */
  type: 'int',
  /** Tags of its jobs. */
  job: 'ints',
  icon: 'string',
  model: 'string?',
  fixedMuzzle: 'bool',
  weight: 'int?',
  /** Price of the next level. The first pair is the card's own shard. */
  levelUp: 'pairs',
  /** Skills that it has at every battle level. */
  skill: 'ints',
  /** Buffs that it enters a battle with. */
  buff: 'ints',
  /** Tags shown as badges. */
  tag: 'ints',
  desc: 'text',
  langDescId: 'int?',
  ...statColumns,
}) {}
