import { tableRow } from '#core/Config/TableRow';

/** One of the bonus cards offered after a cleared wave. */
export class SoulCardData extends tableRow('soulCard', {
  id: 'int',
  name: 'text',
  /** 1 strengthens the card `cardId`, and is only offered while that is deployed. */
  type: 'int',
  /** 1 to 4. */
  quality: 'int',
  /** 0 for the king hero. */
  cardId: 'int',
  /** Chance in the draw. */
  weight: 'int',
  /** How often it can be picked in a battle. */
  limit: 'int',
  icon: 'string',
  attrIcon: 'string',
  /** The attribute that the first value is added to, or "incHpPer" to heal. */
  script: 'string',
  param: 'floats',
  /** With the placeholder {a} for the first value. */
  desc: 'text',
}) {}
