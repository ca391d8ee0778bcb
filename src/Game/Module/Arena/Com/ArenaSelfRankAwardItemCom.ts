import { say } from '#core/Utils/say';
import { Label } from '#engine/Widgets/Label';
import type { RankAwardVo } from '../Vo/RankAwardVo';
import { ArenaRankAwardItemCom } from './ArenaRankAwardItemCom';

/** What the player's own rank will bring. */
export class ArenaSelfRankAwardItemCom extends ArenaRankAwardItemCom {
  override setData(band: RankAwardVo | null): void {
    if (band) {
      super.setData(band);
      return;
    }
    this.items.fill([]);
    this.node('imgRank').active = false;
    this.node('txtRank').active = true;
    this.part(Label, 'txtRank').text = say('未上榜');
  }
}
