import { tableRow } from '#core/Config/TableRow';

/** The rewards for a band of ranks. */
export class ArenaRankData extends tableRow('arenaRank', {
  id: 'int',
  /** First and last. */
  rank: 'ints',
  award: 'pairs',
  seasonAward: 'pairs',
}) {}
