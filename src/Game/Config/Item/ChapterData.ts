import { tableRow } from '#core/Config/TableRow';
import type { ItemAmount } from '../../Info/ItemAmount';

/** A place of battle. */
export class ChapterData extends tableRow('chapter', {
  /** Main chapters follow each other without gaps. */
  id: 'int',
  langChapterId: 'int',
  langNameId: 'int',
  /** Number shown to the player. */
  chapter: 'int',
  /** Level of a dungeon. */
  part: 'int',
  name: 'text',
  /** See `ChapterType`. */
  type: 'int',
  /** Players. */
  roleCount: 'int',
  difficulty: 'int?',
  /** Main chapter that opens it. */
  chapterLimit: 'int',
  /** Entries a day for its type, 0 for no limit. */
  times: 'int',
  /** Free sweeps a day. */
  sweep: 'int',
  /** Stamina for an entry. */
  vit: 'int',
  /** Items for an entry. */
  cost: 'pairs',
  /** Items for an entry beyond `times`. */
  timesCost: 'pairs',
  /** Seconds before a wave begins by itself. */
  readyTime: 'float',
  sound: 'string?',
  /** Picture of the ground. */
  res: 'string',
  /** The kind of landscape, which determines what obstacles look like. */
  base: 'string?',
  /** The document with its map, see `ChapterMap`. */
  map: 'string',
  /** Items shown as possible rewards. */
  preview: 'ints',
  reward: 'pairs',
  firstWin: 'pairs?',
  lose: 'pairs?',
  winDrop: 'pairs?',
  loseDrop: 'pairs?',
  /** Patrol income: an item, its count, and the seconds in which it is earned. */
  reward0: 'intLists',
  reward01: 'intLists?',
  /** More rewards of a dungeon. */
  reward1: 'pairs',
  /** The sweep ticket. */
  cost1: 'pairs',
  rewardR: 'pairs?',
  monsterIcon: 'string?',
  /** Monsters shown for it. */
  monsters: 'ints',
  /** Its picture in the lists. */
  stage: 'string',
  /** Weights of land, cards and sunflowers in the offers. */
  itemTypeRate: 'ints',
  langTagId: 'int?',
  langFeatureId: 'int?',
  feature: 'text',
  /** Tags of the cards that do well here. */
  tag: 'ints',
  heroBuffs: 'ints?',
  petBuffs: 'ints?',
  monsterBuffs: 'ints',
  monsterSkills: 'ints?',
  /** Drops in co-op: quality, a free column, the chance as text. */
  proportion: 'stringLists',
  /** Name of a dungeon in the lists, and heading of the rules. */
  title: 'text',
  /** The rules. */
  tips: 'text',
}) {
  /** The income of a patrol with this length in milliseconds. */
  patrolIncome(time: number): ItemAmount {
    return this.reward0
      .map(([seconds, item, count]) => [item, Math.floor(time / (seconds * 1000)) * count])
      .filter(([, count]) => count > 0);
  }
}
