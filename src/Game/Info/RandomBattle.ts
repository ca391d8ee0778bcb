import { AbsInfo } from '#core/Info/AbsInfo';
import type { BattleData } from '../Config/Item/BattleData';

/** Something that a battle offers to a player's hand. */
export class RandomBattle extends AbsInfo<BattleData> {
  constructor(
    /** None where the tables know nothing of the kind that was drawn. */
    readonly battleData: BattleData | null,
    /** It can be used once a video was watched. */
    public video = false,
  ) {
    super(battleData);
  }
}
