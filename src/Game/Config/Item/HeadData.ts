import { tableRow } from '#core/Config/TableRow';

/** A player's head. */
export class HeadData extends tableRow('head', {
  id: 'int',
  name: 'string?',
  icon: 'string',
  /** 0 always there, 1 with a card, 2 with a skin. */
  activeType: 'int',
  /** The card or skin. */
  card: 'int',
}) {}
