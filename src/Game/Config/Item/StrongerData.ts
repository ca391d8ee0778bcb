import { tableRow } from '#core/Config/TableRow';

/** A hint on how to become stronger. */
export class StrongerData extends tableRow('stronger', {
  id: 'int',
  name: 'text',
  langNameId: 'int?',
  /** The feature that must be open. */
  actionId: 'int',
  /** The panel that it opens. */
  jump: 'string',
}) {}
