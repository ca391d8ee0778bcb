import { tableRow } from '#core/Config/TableRow';

/** A reward of the guild boss, as the server grants it. */
export class GangBossData extends tableRow('gangBoss', {
  id: 'int',
  round: 'int?',
  award: 'pairs?',
  box: 'pairs?',
}) {}
