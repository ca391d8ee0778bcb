import { tableRow } from '#core/Config/TableRow';

/** A good that a guild can bargain for. */
export class GangBargainData extends tableRow('gangBargain', {
  id: 'int',
  type: 'int?',
  item: 'int',
  count: 'int',
  /** Full price. */
  gold: 'int',
  weight: 'int?',
  per: 'int?',
}) {}
