/*
 * Turns chapters into the list of battles to simulate. Chapters are picked by id or by a default
 * selection, and the type of each then decides how many bouts it yields and how far the player has
 * come in them. The bouts follow the order of the chapter list, not that of the ids passed in.
 */
import { ActionOpenCfg } from '#game/Config/ActionOpenCfg';
import { ArenaRobotCfg } from '#game/Config/ArenaRobotCfg';
import { ChapterCfg } from '#game/Config/ChapterCfg';
import { ChapterType, DUNGEON_TYPES } from '#game/Config/Ids/ChapterType';
import { FeatureId } from '#game/Config/Ids/FeatureId';
import type { ChapterData } from '#game/Config/Item/ChapterData';
import { floorChapter } from '../../../resources/Tables/generate/battleCurves';
import type { Bout } from './Challenger';

/** Variations of the main story, to see that small changes have small effects. */
const VARIANTS: readonly Partial<Bout>[] = [
  { player: 'thoughtful' },
  { player: 'careless' },
  { strength: 0.9 },
  { strength: 1.1 },
  { strength: 1.2 },
  { strength: 1.35 },
];
const FLOORS = [1, 5, 10];

/** The battles to fight, one for each line of the table. */
export function casesOf(ids: readonly number[]): Bout[] {
  // Without ids, a dungeon counts only with its parts 1, 5 and 10, while other types are taken
  // whole.
  const chosen = ChapterCfg.ins.list.filter(({ id, part, type }) =>
    ids.length > 0 ? ids.includes(id) : !DUNGEON_TYPES.includes(type) || FLOORS.includes(part),
  );
  return chosen.flatMap(boutsOf);
}

function boutsOf({ id, type, chapterLimit, part }: ChapterData): Bout[] {
  switch (type) {
    case ChapterType.Main: {
      const planned = { chapter: id, stand: id };
      // Chapter 5 is also fought with the growth of chapter 4. Chapter 1 has none before it, so it
      // yields seven bouts instead of eight.
      const early = id > 1 ? [{ ...planned, growth: id - 1 }] : [];
      return [planned, ...early, ...VARIANTS.map(variant => ({ ...planned, ...variant }))];
    }
    case ChapterType.Arena:
      // One bout per robot, all in the same chapter.
      return ArenaRobotCfg.ins.list.map(({ ap, chapter }) => ({ chapter: id, stand: chapter!, points: ap! }));
    case ChapterType.Coop:
      return [{ chapter: id, stand: chapterLimit + 1 }];
    case ChapterType.GuildBoss:
      return [{ chapter: id, stand: ActionOpenCfg.ins.getOpenLevel(FeatureId.Guild) + 1 }];
    default:
      return [{ chapter: id, stand: Math.floor(floorChapter(chapterLimit, part)) }];
  }
}
