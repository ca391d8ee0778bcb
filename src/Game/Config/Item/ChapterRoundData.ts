import { tableRow } from '#core/Config/TableRow';

/** A wave of a chapter. Its monsters come in rushes, one after the other. */
export class ChapterRoundData extends tableRow('chapterRound', {
  /** Rises along the campaign: it marks how far a player has come. */
  id: 'int',
  chapterId: 'int',
  /** From 1. */
  round: 'int',
  /** Battle money. */
  roundReward: 'int',
  /** What the box on the home screen holds; empty for no box. */
  box: 'pairs',
  /** Monsters of each rush. */
  monsters: 'intLists',
  /** Their numbers. */
  nums: 'intLists',
  /** The same for the side lane. */
  sideMonsters: 'intLists',
  sideNums: 'intLists',
  roundTime: 'float?',
  /** Seconds from the wave's beginning. */
  bossTime: 'float',
  /** 0 for no boss. */
  bossId: 'int',
  /** Factor of the monsters' strength; 0 leaves them as they are. */
  monsterGrowth: 'float',
  /** Seconds that each rush takes. */
  rushTimes: 'floats',
  /** Added to the monsters' speed per cent. */
  roundspeed: 'float',
  /** Added to their dodge. */
  roundsDodge: 'float',
}) {}
