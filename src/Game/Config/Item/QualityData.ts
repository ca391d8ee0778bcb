import { tableRow } from '#core/Config/TableRow';

/** A grade of quality, with its names and colours. */
export class QualityData extends tableRow('quality', {
  id: 'int',
  name: 'string?',
  /** Its name for equipment. */
  equipQuality: 'text',
  langEquipQualityId: 'int',
  /** Of equipment names. */
  equipColor: 'colors',
  /** Its name for cards. */
  cardQuality: 'text',
  /** Outline of the grade, then the card's name. */
  cardColor: 'colors',
  /** Outline of the grade in lists of drops. */
  otherColor: 'colors',
}) {}
