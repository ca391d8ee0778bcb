import { tableRow } from '#core/Config/TableRow';

/** What cards and the first recharge allow. */
export class PrivilegeData extends tableRow('privilege', {
  id: 'int',
  /** adFree, powerMax, reShop, patrolTime, patrolNL, joker, fbDouble or baozi. */
  script: 'string',
  param: 'float',
  desc: 'string?',
}) {}
