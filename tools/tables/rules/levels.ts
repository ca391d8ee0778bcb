/*
 * Describes as data which tables hold levels that must follow each other without a gap, and which
 * things need a table of stages besides their levels. A ladder names the columns to group by, the
 * column that counts, and the number where counting starts.
 */
import { ChapterType, DUNGEON_TYPES } from '#game/Config/Ids/ChapterType';

/** Levels that are reached one by one, so none may be missing. */
export interface Ladder {
  table: string;
  /** The columns that identify the owner of the levels. */
  of: readonly string[];
  /**
   * The column that counts up by one. It needn't be called "level": heroes and main chapters count
   * by their id.
   */
  level: string;
  /**
   * Either 0 or 1, depending on the table: cards have a row for level 0, their battle rows begin
   * at 1.
   */
  first: number;
  /**
   * Picks the rows that belong to the ladder; without it, all rows of the table do.
   */
  when?: (row: any) => boolean;
}

/**
 * An empty "of" makes the whole table one ladder, while ['type', 'kind'] gives each pair its own.
 * A table may appear twice: main chapters count by id and must be filtered, or the arena's id 6001
 * would look like a huge gap after the last of them.
 */
export const ladders: readonly Ladder[] = [
  { table: 'card', of: ['cardId'], level: 'level', first: 0 },
  { table: 'battle', of: ['cardId'], level: 'level', first: 1 },
  { table: 'hero', of: [], level: 'id', first: 1 },
  { table: 'artifact', of: ['artifactId'], level: 'level', first: 0 },
  { table: 'formation', of: ['formationId'], level: 'level', first: 0 },
  { table: 'fashion', of: ['fashionId'], level: 'level', first: 0 },
  { table: 'pet', of: ['petId'], level: 'level', first: 0 },
  { table: 'petStage', of: ['petId'], level: 'stage', first: 1 },
  { table: 'fabao', of: ['fabaoId'], level: 'level', first: 1 },
  { table: 'qianghua', of: ['type', 'kind'], level: 'level', first: 0 },
  { table: 'chapter', of: [], level: 'id', first: 1, when: chapter => chapter.type === ChapterType.Main },
  {
    table: 'chapter',
    of: ['type'],
    level: 'part',
    first: 1,
    // Dungeons share the table with the main chapters, so they count by part, separately for each
    // type.
    when: chapter => DUNGEON_TYPES.includes(chapter.type),
  },
  { table: 'chapterRound', of: ['chapterId'], level: 'round', first: 1 },
  { table: 'lottery', of: ['lotteryType'], level: 'level', first: 1, when: lottery => lottery.type === 1 },
  { table: 'payToken', of: ['group'], level: 'level', first: 1 },
  { table: 'arena', of: [], level: 'grade', first: 1 },
  { table: 'gang', of: [], level: 'level', first: 1 },
  { table: 'guide', of: ['id'], level: 'step', first: 1, when: step => step.id > 0 },
];

/** Things whose levels require stages, and the tables with these stages. */
export const stages = [
  { table: 'artifact', stageTable: 'artifactStage', of: 'artifactId' },
  { table: 'formation', stageTable: 'formationStage', of: 'formationId' },
  { table: 'pet', stageTable: 'petStage', of: 'petId' },
] as const;
