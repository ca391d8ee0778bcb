import { tableRow } from '#core/Config/TableRow';

/** An attribute as it is shown. Lists are sorted by id. */
export class AttrData extends tableRow('attr', {
  id: 'int',
  /** Field of `Attr`. */
  attr: 'string',
  name: 'text',
  langNameId: 'int',
  /** Stands after the value. */
  unitName: 'string',
  /** 1 may be shown. */
  show: 'int',
  fight: 'int?',
  icon: 'string',
}) {}
