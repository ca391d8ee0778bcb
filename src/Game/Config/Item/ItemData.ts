import { tableRow } from '#core/Config/TableRow';

/** Something that a player can own. */
export class ItemData extends tableRow('item', {
  id: 'int',
  name: 'text',
  langNameId: 'int',
  /** See `ItemType`. */
  type: 'int',
  /** Slot of a piece of equipment, 1 to 6; card of a card item. */
  kind: 'int',
  quality: 'int',
  level: 'int',
  overlay: 'int?',
  isVisible: 'int?',
  use: 'int?',
  icon: 'string',
  /** "RandomItem" for a box that opens into draws of a drop group. */
  fun_script: 'string?',
  /** The drop group. */
  fun_para: 'string?',
  model: 'string?',
  desc: 'text',
  langDescId: 'int',
  /** Where to get it. */
  source: 'text',
  langSourceId: 'int?',
}) {}
