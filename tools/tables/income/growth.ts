/*
 * Adds up in one Stock the price of every level from the start up to the growth planned for a
 * chapter. The plan gives the target levels and the things that are raised, and the game's own
 * config classes give the price of each level. The total runs from the very beginning, so the cost
 * of a single chapter is the difference between two results.
 */
import { ArtifactCfg } from '#game/Config/ArtifactCfg';
import { CardCfg } from '#game/Config/CardCfg';
import { FashionCfg } from '#game/Config/FashionCfg';
import { FormationCfg } from '#game/Config/FormationCfg';
import { HeroCfg } from '#game/Config/HeroCfg';
import { QianghuaCfg } from '#game/Config/QianghuaCfg';
import { CHARTS, growthAt, heroesAt, WEAPONS } from '../balance/plan';
import { type Items, Stock } from './Stock';

const SLOTS = [1, 2, 3, 4, 5, 6];
const KING_SKIN = 101;

/** Everything that the planned growth has cost when a chapter is entered. */
export function costOf(chapter: number): Stock {
  const spent = new Stock();
  // The price stands in the row of the level that is left, not of the one that is reached.
  // Climbing from 1 to 4 adds the rows 1, 2 and 3, and a target at or below the start adds
  // nothing.
  const climb = (from: number, to: number, priceAt: (level: number) => Items) => {
    for (let level = from; level < to; level++) spent.add(priceAt(level));
  };

  const { king, card, treasure, skin, slot: slots } = growthAt(chapter);
  // King and skin begin at level 1, everything else at 0. A level without a row stops the sum with
  // an error, as the "!" only silences the compiler.
  climb(1, king, level => HeroCfg.ins.getData(level)!.costChip);
  for (const id of heroesAt(chapter)) climb(0, card, level => CardCfg.ins.getDataByLevel(id, level)!.levelUp);
  for (const id of WEAPONS) climb(0, treasure, level => ArtifactCfg.ins.getDataByLevel(id, level)!.costChip);
  for (const id of CHARTS) climb(0, treasure, level => FormationCfg.ins.getDataByLevel(id, level)!.costChip);
  climb(1, skin, level => FashionCfg.ins.getDataByLevel(KING_SKIN, level)!.costChip);
  // The planned number is a level that all six slots share, not a count of slots.
  for (const slot of SLOTS) {
    climb(0, slots, level => QianghuaCfg.ins.getFabaoDataBySlotAndLevel(slot, level)!.consume);
  }
  return spent;
}
