/** The kinds of battle, as the chapter table numbers them. */
export enum ChapterType {
  Main = 1,
  Coop = 2,
  /** The king alone. */
  Solo = 3,
  Vault = 4,
  Forge = 5,
  Arena = 6,
  Starfall = 7,
  Garden = 8,
  GuildBoss = 9,
}

/** The dungeons that a player climbs floor by floor. */
export const DUNGEON_TYPES: readonly ChapterType[] = [
  ChapterType.Vault,
  ChapterType.Forge,
  ChapterType.Starfall,
  ChapterType.Garden,
];
