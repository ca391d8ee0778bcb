import { tableRow } from '#core/Config/TableRow';

/** A flag of a guild. */
export class GangIconData extends tableRow('gangIcon', {
  id: 'int',
  icon: 'string',
}) {}
