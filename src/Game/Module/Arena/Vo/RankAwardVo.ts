import type { ArenaRankData } from '../../../Config/Item/ArenaRankData';

/** When ranks are rewarded; the order is that of the tabs. */
export enum RankAwardKind {
  Day = 0,
  Season,
}

/** The rewards for a band of ranks. */
export interface RankAwardVo {
  readonly kind: RankAwardKind;
  readonly row: ArenaRankData;
}

export function itemsOf({ kind, row }: RankAwardVo) {
  return kind === RankAwardKind.Day ? row.award : row.seasonAward;
}
