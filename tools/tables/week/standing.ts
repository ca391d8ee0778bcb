/*
 * Describes how far a player has come, reading the managers without changing them. One function
 * names what is open or owned, another puts the current levels into one line, and the last lists
 * what holds up the next upgrades. That last one goes through the prices of all next steps, so a
 * new kind of upgrade has to be added there to be counted.
 */
import { ActionOpenCfg } from '#game/Config/ActionOpenCfg';
import { ChapterCfg } from '#game/Config/ChapterCfg';
import { ItemId } from '#game/Config/Ids/ItemId';
import { ItemCfg } from '#game/Config/ItemCfg';
import type { ItemAmount } from '#game/Info/ItemAmount';
import { ActionOpenMrg } from '#game/Manager/ActionOpenMrg';
import { BagMrg } from '#game/Manager/BagMrg';
import { CardMrg } from '#game/Manager/CardMrg';
import { HeroMrg } from '#game/Manager/HeroMrg';
import { PetMrg } from '#game/Manager/PetMrg';
import { PlayerMrg } from '#game/Manager/PlayerMrg';

/** The names of all open features and permanent possessions. */
export function possessions(): Set<string> {
  const { artifact, formation, skins, fabaos } = HeroMrg.ins;
  // Features, heroes, weapons, skins, pets, worn equipment and dungeon parts share one list
  // because only their names are used. Dungeon parts count from the second on, and only the
  // current one of each type.
  const things = [
    ...ActionOpenCfg.ins.list.filter(({ id }) => ActionOpenMrg.ins.isOpen(id)),
    ...CardMrg.ins.items.filter(({ own }) => own),
    ...artifact.filter(({ level }) => level.level > 0),
    ...skins.filter(({ level }) => level > 0),
    ...PetMrg.ins.pets.filter(({ level }) => level > 0),
    ...fabaos.flatMap(({ fabao }) => fabao ?? []),
    ...ChapterCfg.ins.list.filter(
      ({ type, part }) => part > 1 && part === PlayerMrg.ins.getDungeonPart(type),
    ),
  ];
  // Charts are named by their id, so chart 3 becomes 星图3.
  const charts = formation.filter(({ level }) => level.level > 0).map(({ id }) => `星图${id}`);
  // Things with the same name merge into one entry.
  return new Set([...things.map(({ name }) => name!), ...charts]);
}

/** A short summary of the player's strength. */
export function growth(): string {
  const { level, artifact, formation, skins, fabaos } = HeroMrg.ins;
  // Levels 3, 0 and 5 give "3 5"; if nothing is owned, the empty text is replaced by 0.
  const raised = (treasures: typeof artifact | typeof formation) =>
    treasures.flatMap(({ level }) => (level.level > 0 ? level.level : [])).join(' ') || 0;
  const heroes = CardMrg.ins.slots.flatMap(({ isOpen, card }) => (isOpen && card ? card.level : []));
  return [
    `king ${level.id}`,
    `heroes ${heroes.join(' ')}`,
    `weapons ${raised(artifact)}`,
    `charts ${raised(formation)}`,
    `skins ${skins.reduce((sum, skin) => sum + skin.level, 0)}`,
    `places ${Math.min(...fabaos.map(slot => slot.level))}`,
  ].join(', ');
}

/** The prices of the next upgrades. */
function nextSteps(): ItemAmount[] {
  const { level, artifact, formation, fabaos } = HeroMrg.ins;
  // Each entry is the whole price of one step. Heroes at their highest level and treasures not yet
  // owned are left out.
  return [
    level.costChip,
    ...CardMrg.ins.slots.flatMap(({ isOpen, card }) =>
      isOpen && card && !card.isMaxLevel ? [card.levelUp] : [],
    ),
    ...[...artifact, ...formation].flatMap(({ level, price }) => (level.level > 0 && price ? [price] : [])),
    ...fabaos.map(({ consume }) => consume),
  ];
}

/** The missing materials for them, the most frequent first, and the gold for all of them. */
export function wants(): { lacking: string[]; gold: number } {
  const lacking = new Map<string, number>();
  let gold = 0;
  for (const step of nextSteps()) {
    for (const [item, count] of step) {
      // Gold is added up whether or not there is enough, and it can also appear among the lacking
      // materials.
      if (item === ItemId.Gold) gold += count;
      // Each step is compared with the full bag, not with what earlier steps would leave: with 100
      // of an item, two steps of 60 both count as payable.
      if (BagMrg.ins.getCount(item) >= count) continue;
      // Shards of all heroes share one name, so their shortages add up in one entry.
      const name = CardMrg.ins.getInfo(item) ? '英雄碎片' : ItemCfg.ins.getData(item)!.name!;
      lacking.set(name, (lacking.get(name) ?? 0) + 1);
    }
  }
  // Sorted by the number of steps that lack the material, not by the missing amount; equals stay
  // in the order in which they were met.
  return { lacking: [...lacking].sort(([, a], [, b]) => b - a).map(([name]) => name), gold };
}
