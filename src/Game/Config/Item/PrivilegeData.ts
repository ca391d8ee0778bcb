import { tableRow } from '#core/Config/TableRow';

/** A privilege that comes with cards or the first recharge. */
export class PrivilegeData extends tableRow('privilege', {
  id: 'int',
  /** adFree, powerMax, reShop, patrolTime, patrolNL, joker, fbDouble or baozi. */
  script: 'string',
  param: 'float',
  desc: 'string?',
}) {}
