import { AbsConfig } from '#core/Config/AbsConfig';
import { LangCfg } from '#core/Config/LangCfg';
import { ChapterType, DUNGEON_TYPES } from './Ids/ChapterType';
import { ChapterData } from './Item/ChapterData';

/** The guild boss counts as one. */
const DUNGEONS = [...DUNGEON_TYPES, ChapterType.GuildBoss];

/** The places of battle: the main story, co-op, dungeons, the arena and the guild boss. */
export class ChapterCfg extends AbsConfig<ChapterData> {
  static get ins(): ChapterCfg {
    return ChapterCfg.only(ChapterCfg, ChapterData);
  }

  private readonly types = this.groupBy(row => row.type);

  /** The rows of each existing kind of dungeon. */
  readonly dungeons = new Map(
    DUNGEONS.filter(type => this.types.has(type)).map(type => [type, this.types.get(type)!]),
  );

  /** The chapters for two players. */
  readonly teams = this.types.get(ChapterType.Coop) ?? [];

  /** In the player's language. */
  nameOf({ langNameId, name }: ChapterData): string {
    return LangCfg.ins.getConfContent(langNameId, name);
  }

  getDungeon(type: number): readonly ChapterData[] | null {
    return this.dungeons.get(type) ?? null;
  }

  isDungeonType(type: number): boolean {
    return DUNGEONS.includes(type);
  }

  getNextChapter(chapter: ChapterData): ChapterData | null {
    return this.getData(chapter.id + 1);
  }

  getLastChapter(chapter: ChapterData): ChapterData | null {
    return this.getData(chapter.id - 1);
  }
}
