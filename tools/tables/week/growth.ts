/*
 * Raises what the player owns and puts it in place, as two ordered lists of habits. Each entry
 * looks for a target in the managers' current state, and its action gets exactly what was found,
 * so a search that finds nothing yields no action. Choices between candidates go through one
 * minimum search, which also finds the best hero by negated worth. In the second list recycling
 * comes after wearing, because it takes all equipment still in the bag.
 */
import { CardCfg } from '#game/Config/CardCfg';
import { CardType } from '#game/Config/Ids/CardType';
import { FeatureId } from '#game/Config/Ids/FeatureId';
import { ItemId } from '#game/Config/Ids/ItemId';
import { ItemType } from '#game/Config/Ids/ItemType';
import type { CardInfo } from '#game/Info/CardInfo';
import { FabaoInfo } from '#game/Info/FabaoInfo';
import { BagMrg } from '#game/Manager/BagMrg';
import { CardMrg } from '#game/Manager/CardMrg';
import { HeroMrg } from '#game/Manager/HeroMrg';
import { PetMrg } from '#game/Manager/PetMrg';
import { cardGrowth, qualityFactor } from '../../../resources/Tables/generate/battleCurves';
import { type Habit, habit } from './habit';

/**
 * Pets only fill free places up to this number; no habit here exchanges one that already fights.
 */
const PETS_IN_BATTLE = 2;
/** How much better a hero has to be to replace another one. */
const BETTER = 1.05;

const canPay = (price: Parameters<BagMrg['checkUseItems']>[0]) => BagMrg.ins.checkUseItems(price, false);
const roster = () => CardMrg.ins.items.filter(({ type }) => type === CardType.Roster);
const openSlots = () => CardMrg.ins.slots.filter(({ isOpen }) => isOpen);
/**
 * An empty slot becomes an empty array, which flatMap drops, so the list holds only real cards.
 */
const deployed = () => openSlots().flatMap(({ card }) => card ?? []);
const waiting = () => roster().filter(({ own, isBattle }) => own && !isBattle);

/** The item with the lowest value. */
function least<T>(items: readonly T[], valueOf: (item: T) => number): T | undefined {
  // Values are computed once per item, since some of them, such as a hero's worth, take a loop to
  // find.
  const values = items.map(valueOf);
  // The first of equals wins: levels 4, 2, 2 give the second item. An empty list gives index -1
  // and so undefined, which a habit takes as nothing to do.
  return items[values.indexOf(Math.min(...values))];
}

/** Everything that makes the player stronger. The lowest levels are raised first. */
export const GROWTH: readonly Habit[] = [
  habit(
    FeatureId.King,
    () => HeroMrg.ins.level.costChip.length > 0 && canPay(HeroMrg.ins.level.costChip),
    () => HeroMrg.ins.upgrade(),
  ),
  // Wasteful players raise all their heroes, and the best ones most.
  habit(
    FeatureId.Cards,
    ({ habits: { isWasteful } }) =>
      least(
        (isWasteful ? roster().filter(({ own }) => own) : deployed()).filter(card => card.canUpgrade),
        ({ level }) => (isWasteful ? -level : level),
      ),
    card => card.upgrade(),
  ),
  habit(
    FeatureId.Weapons,
    () =>
      least(
        HeroMrg.ins.artifact.filter(weapon => weapon.checkReddot()),
        ({ level }) => level.level,
      ),
    weapon => HeroMrg.ins.artifactUpgrade(weapon),
  ),
  habit(
    FeatureId.StarCharts,
    () =>
      least(
        HeroMrg.ins.formation.filter(chart => chart.checkReddot()),
        ({ level }) => level.level,
      ),
    chart => HeroMrg.ins.formationUpgrade(chart),
  ),
  habit(
    FeatureId.King,
    () => HeroMrg.ins.skins.find(skin => skin.checkReddot()),
    ({ fashionId }) => HeroMrg.ins.upgradeSkin(fashionId),
  ),
  habit(
    FeatureId.Pets,
    () => PetMrg.ins.pets.find(pet => pet.checkStageRedDot()),
    pet => PetMrg.ins.upgradeStageCmd(pet),
  ),
  habit(
    FeatureId.Pets,
    () => PetMrg.ins.pets.find(pet => pet.checkLevelRedDot()),
    pet => PetMrg.ins.upgradeLevelCmd(pet),
  ),
  habit(
    FeatureId.Equipment,
    () =>
      least(
        HeroMrg.ins.fabaos.filter(slot => slot.checkReddot()),
        ({ level }) => level,
      ),
    ({ index }) => HeroMrg.ins.upgradeFabao(index),
  ),
];

/**
 * The cast only tells the compiler what the filter has already ensured.
 */
const equipment = () =>
  BagMrg.ins.getItemsByType(ItemType.Fabao).filter(item => item instanceof FabaoInfo) as FabaoInfo[];

/** Puts heroes, pets and equipment in their places. */
export const ORDER: readonly Habit[] = [
  habit(
    FeatureId.Cards,
    () => roster().find(card => !card.own && card.canUpgrade),
    card => card.upgrade(),
  ),
  habit(
    FeatureId.Cards,
    () => openSlots().some(({ card }) => !card) && best(waiting()),
    card => CardMrg.ins.execute(card, null),
  ),
  habit(
    FeatureId.Cards,
    () => {
      const up = best(waiting());
      const down = least(deployed(), worthOf);
      // Without a hero on either side there is no exchange. The margin keeps two nearly equal
      // heroes from changing places again and again: against a worth of 100 the newcomer needs
      // more than 105.
      return up && down && worthOf(up) > worthOf(down) * BETTER && { up, down };
    },
    ({ up, down }) => CardMrg.ins.execute(up, down),
  ),
  habit(
    FeatureId.Pets,
    () =>
      PetMrg.ins.battles.length < PETS_IN_BATTLE &&
      PetMrg.ins.pets.find(({ level, isBattle }) => level > 0 && !isBattle),
    pet => PetMrg.ins.execute(pet, null),
  ),
  habit(
    FeatureId.Equipment,
    () => equipment().find(item => HeroMrg.ins.isBetterFabao(item)),
    item => HeroMrg.ins.wearFabao(item, HeroMrg.ins.fabaos[item.kind - 1].fabao),
  ),
  habit(
    FeatureId.Equipment,
    () => equipment().length > 0 && equipment(),
    items => BagMrg.ins.recoveryItem(items.map(({ id }) => id)),
  ),
];

/**
 * Negating the worth turns the search for the least into one for the greatest. Equal heroes keep
 * their order, and an empty list gives undefined.
 */
function best(cards: readonly CardInfo[]): CardInfo | undefined {
  return least(cards, card => -worthOf(card));
}

/** A hero's strength after the levels that the shards and half of the gold allow. */
function worthOf({ cardId, quality, level }: CardInfo): number {
  // A hero's id is also the id of its shards in the bag. These counts are local, so the estimate
  // spends nothing.
  let shards = BagMrg.ins.getCount(cardId);
  // Each hero is judged as if this half were for it alone, which keeps the comparison even.
  let gold = BagMrg.ins.getCount(ItemId.Gold) / 2;
  let reached = level;
  // Ends at the highest level, where the table has no next row. With 30 shards, 500 gold to use
  // and a price of 10 shards and 200 gold a level, a hero of level 5 reaches 7: the third step
  // would leave -100 gold.
  for (; CardCfg.ins.getDataByLevel(cardId, reached + 1); reached++) {
    const price = new Map(
      CardCfg.ins.getDataByLevel(cardId, reached)!.levelUp.map(([id, count]) => [id, count]),
    );
    // Only shards and gold limit the estimate; other materials in the price are ignored.
    shards -= price.get(cardId) ?? 0;
    gold -= price.get(ItemId.Gold) ?? 0;
    // Leaves before the level is counted, so a step that can't be paid adds nothing.
    if (shards < 0 || gold < 0) break;
  }
  return qualityFactor[quality] * cardGrowth(reached);
}
