import { AbsInfo } from '#core/Info/AbsInfo';
import type { BattleData } from '../Config/Item/BattleData';

/** Something that a battle offers to a player's hand. */
export class RandomBattle extends AbsInfo<BattleData> {
  constructor(
    /** Null if the tables have nothing of the kind that was drawn. */
    readonly battleData: BattleData | null,
    /** Whether a video has to be watched before it can be used. */
    public video = false,
  ) {
    super(battleData);
  }
}
