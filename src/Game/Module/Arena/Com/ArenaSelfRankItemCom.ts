import { PlayerMrg } from '../../../Manager/PlayerMrg';
import type { ArenaState } from '../../../Protocol/Arena';
import { ArenaStandingCom } from './ArenaStandingCom';

/** The player's own row below the ranking. */
export class ArenaSelfRankItemCom extends ArenaStandingCom {
  setData(state: ArenaState): void {
    this.showRank(state.rank);
    this.showPerson(PlayerMrg.ins.head, PlayerMrg.ins.name);
    this.showPoints(state.rank > 0 ? state : null);
  }
}
