import { MathUtils } from '#core/Utils/MathUtils';
import type { SoulCardData } from '#game/Config/Item/SoulCardData';
import { type Area, Beginner } from '#kit/battle/Beginner';

/** Builds anywhere, merges only when the land is full, and takes any soul card. */
export class Careless extends Beginner {
  protected override readonly isMerging = false;

  protected override chooseArea(areas: readonly Area[]): Area {
    return MathUtils.randomAverage(areas)!;
  }

  protected override chooseCard(cards: readonly SoulCardData[]): number {
    return cards.indexOf(MathUtils.randomAverage(cards)!);
  }
}
