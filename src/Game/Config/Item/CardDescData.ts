import { tableRow } from '#core/Config/TableRow';

/** A line of a card's skill texts. */
export class CardDescData extends tableRow('cardDesc', {
  id: 'int',
  cardId: 'int',
  name: 'string?',
  langNameId: 'int?',
  skillG: 'int?',
  /** The card's level from which on the line holds. */
  level: 'int',
  desc: 'text',
  langDescId: 'int?',
}) {}
