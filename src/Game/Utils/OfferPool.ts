import { MathUtils } from '#core/Utils/MathUtils';
import { BattleCfg } from '../Config/BattleCfg';
import { ChapterCfg } from '../Config/ChapterCfg';
import { PieceType } from '../Config/Ids/PieceType';
import type { BattleData } from '../Config/Item/BattleData';
import { RandomBattle } from '../Info/RandomBattle';

/** What a battle can offer to a player or a robot: the towers of some cards, land, sunflowers. */
export class OfferPool {
  /** At all their battle levels. */
  readonly towers: readonly BattleData[];
  private readonly lands = BattleCfg.ins.getListByType(PieceType.Land);
  private readonly sunflowers = BattleCfg.ins.getListByType(PieceType.Sunflower);

  constructor(cardIds: readonly number[]) {
    this.towers = cardIds.flatMap(id => BattleCfg.ins.getListByCardId(id));
  }

  /** `ChapterData.itemTypeRate` has the chances by the type of the piece. */
  draw(chapterId: number, withLand = true): RandomBattle {
    const kind = MathUtils.weightsRandom(ChapterCfg.ins.getData(chapterId)!.itemTypeRate);
    if (kind === PieceType.Land && withLand) return drawFrom(this.lands);
    return drawFrom(kind === PieceType.Sunflower ? this.sunflowers : this.towers);
  }

  /** The three offers for a video about land, which is always among them. */
  drawForLand(chapterId: number): RandomBattle[] {
    return MathUtils.shiffRand([this.drawAdLand(), this.draw(chapterId), this.draw(chapterId)]);
  }

  drawAdLand(): RandomBattle {
    return drawFrom(this.lands, 'adWeight');
  }

  drawAdTower(): RandomBattle {
    return drawFrom(this.towers, 'adWeight');
  }
}

function drawFrom(rows: readonly BattleData[], weight: 'weight' | 'adWeight' = 'weight'): RandomBattle {
  return RandomBattle.create(rows[MathUtils.weightsRandom(rows.map(row => row[weight]))] ?? null);
}
