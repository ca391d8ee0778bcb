/*
 * Holds the rules that can be judged from one row alone, grouped by table name. Each rule pairs a
 * test with the column to blame and the words that complete the message, so wording and test have
 * to change together. A rule meant for some rows only starts its test with the opposite condition,
 * which lets all other rows pass. Helpers at the top build the common rules and compare lists that
 * run in parallel.
 */
import { ChapterType, DUNGEON_TYPES } from '#game/Config/Ids/ChapterType';
import { TaskKind } from '#game/Config/Ids/TaskKind';
import { skillRules } from './skillRules';

/** A rule for single rows. */
export interface RowRule {
  /**
   * Names the column for the message only; holds receives the whole row and may read others.
   */
  column: string;
  /** Ends the sentence "column … must …". */
  must: string;
  /**
   * True means that the row is in order.
   */
  holds: (row: any) => boolean;
}

/**
 * [[1, 2], [3]] fits [[5, 5], [9]] but not [[5], [9]]. The outer lengths are compared first, or
 * others[index] could be undefined.
 */
const hasSameShape = (lists: readonly (readonly number[])[], others: readonly (readonly number[])[]) =>
  lists.length === others.length && lists.every((list, index) => list.length === others[index].length);

const filledCells = (grid: readonly (readonly number[])[]) => grid.flat().filter(cell => cell === 1).length;

/** Chances are written as texts for players, such as "62.5%". */
const addsUp = (odds: readonly (readonly unknown[])[]) =>
  Math.abs(odds.reduce((sum, [, , chance]) => sum + Number.parseFloat(String(chance)), 0) - 100) < 0.01;

const isAbove0 = (column: string): RowRule => ({ column, must: 'be above 0', holds: row => row[column] > 0 });
const isSome = (column: string): RowRule => ({
  column,
  must: 'not be empty',
  // Serves texts and lists alike, since both have a length.
  holds: row => row[column].length > 0,
});

export const rowRules: Readonly<Record<string, readonly RowRule[]>> = {
  lang: [isSome('zh_cn')],
  card: [
    isSome('name'),
    {
      column: 'levelUp',
      must: 'begin with the shard, at the last level too',
      holds: row => row.type !== 2 || row.levelUp.length > 0,
    },
  ],
  skill: skillRules,
  pet: [isAbove0('speed')],
  soulCard: [
    isAbove0('limit'),
    isSome('param'),
    { column: 'quality', must: 'be from 1 to 4', holds: row => row.quality >= 1 && row.quality <= 4 },
  ],
  task: [
    {
      column: 'name',
      must: 'tell the number that is asked for',
      holds: ({ name, taskType, param, count }) => {
        // For passing a chapter the number to tell is the first param, not the count.
        const asked = taskType === TaskKind.PassChapter ? param[0] : count;
        // A task that asks for 1 need not say so, but one that asks for 20 must contain "20".
        return asked === 1 || name.includes(String(asked));
      },
    },
  ],
  chapter: [
    isAbove0('roleCount'),
    // Shown as the name in lists of dungeons.
    isSome('title'),
    { column: 'itemTypeRate', must: 'have three weights', holds: row => row.itemTypeRate.length === 3 },
    {
      column: 'monsters',
      must: 'name some',
      holds: row =>
        ![ChapterType.Main, ChapterType.Coop, ChapterType.GuildBoss].includes(row.type) ||
        row.monsters.length > 0,
    },
    {
      column: 'reward0',
      must: 'list seconds, item and count',
      // An empty list passes, because every holds for no entries.
      holds: row => row.reward0.every((entry: number[]) => entry.length === 3 && entry[0] > 0),
    },
    {
      column: 'cost1',
      must: 'name the sweep ticket',
      holds: row => !DUNGEON_TYPES.includes(row.type) || row.cost1.length === 1,
    },
    {
      column: 'timesCost',
      must: 'name a price',
      holds: row => row.type !== ChapterType.GuildBoss || row.timesCost.length > 0,
    },
  ],
  chapterRound: [
    {
      column: 'monsterGrowth',
      must: 'be at least 1 for the guild boss, who grows from there',
      holds: row => row.chapterId !== 9001 || row.monsterGrowth >= 1,
    },
    { column: 'nums', must: 'match the monsters', holds: row => hasSameShape(row.monsters, row.nums) },
    {
      column: 'sideNums',
      must: 'match the side lane',
      holds: row => hasSameShape(row.sideMonsters, row.sideNums),
    },
    {
      column: 'rushTimes',
      must: 'have a time for each rush',
      // Both lanes share one clock: with 3 rushes on the main lane and 5 on the side lane, 5 times
      // are needed.
      holds: row => row.rushTimes.length === Math.max(row.monsters.length, row.sideMonsters.length),
    },
    {
      column: 'monsters',
      must: 'bring somebody',
      // Counts decide, not names, since a listed monster may have a count of 0. Without a boss,
      // the side lane alone is not enough.
      holds: row => row.bossId > 0 || row.nums.flat().some((count: number) => count > 0),
    },
  ],
  monster: [isAbove0('scale'), isAbove0('hp'), isAbove0('dex')],
  battle: [
    {
      column: 'type',
      must: 'be 3 or 4, since it stands on building land',
      holds: row => ![3011, 4011].includes(row.id) || [3, 4].includes(row.type),
    },
    {
      column: 'gridCount',
      must: 'count the cells of the outline',
      holds: row => row.gridCount === filledCells(row.grid),
    },
  ],
  quality: [
    isSome('equipColor'),
    isSome('otherColor'),
    { column: 'cardColor', must: 'have two colours', holds: row => row.cardColor.length >= 2 },
  ],
  entry: [isSome('ranges')],
  refine: [
    {
      column: 'levels',
      must: 'be first and last',
      holds: row => row.levels.length === 2 && row.levels[0] <= row.levels[1],
    },
  ],
  lottery: [
    { column: 'cost1', must: 'name a price', holds: row => row.type !== 1 || row.cost1.length > 0 },
    { column: 'cost10', must: 'name a price', holds: row => row.type !== 1 || row.cost10.length > 0 },
    {
      column: 'des',
      must: 'add up to 100 %, with a drop group for each chance',
      // Only type 1 is tested. Chances of "62.5%" and "37.5%" give 100, with a tolerance of 0.01
      // for rounding in the sum.
      holds: row => row.type !== 1 || (addsUp(row.des) && row.des.length === row.groupIds.length),
    },
  ],
  arenaRank: [
    {
      column: 'rank',
      must: 'be first and last',
      holds: row => row.rank.length === 2 && row.rank[0] <= row.rank[1],
    },
  ],
  constant: [
    {
      column: 'values',
      must: 'be above 0, or robots buy for ever',
      holds: row => row.id !== 10 || row.values[0] > 0,
    },
    {
      column: 'values',
      must: 'be 0 or 1, or the tutorial never runs',
      holds: row => row.id !== 27 || row.values[0] <= 1,
    },
  ],
  payLimitPack: [isSome('payItem')],
  pay: [
    {
      column: 'name',
      must: 'tell how many diamonds it brings',
      // Products that bring no diamonds are exempt.
      holds: ({ name, gold }) => gold === 0 || name.includes(String(gold)),
    },
  ],
  payDayGift: [
    {
      column: 'amount',
      must: 'be that on the tab of its series, 6 or 25',
      holds: ({ type, amount }) => amount === (type === 1 ? 6 : 25),
    },
    {
      column: 'payItem2',
      must: 'be there on days 3 and 6 alone, as the rules say',
      // The comparison > binds before ===, so two booleans are compared: day 3 must have items,
      // and day 4 must have none.
      holds: ({ day, payItem2 }) => payItem2.length > 0 === (day % 3 === 0),
    },
  ],
  daySpecialOffer: [{ column: 'limit', must: 'be 1, as the screen says', holds: ({ limit }) => limit === 1 }],
  funcShop: [
    {
      column: 'discountPrice',
      must: 'be as many tenths of the price as the discount says',
      // Multiplying avoids fractions: a price of 50 with discount 7 needs 35, as 350 equals 350. A
      // discount of 0 stands for none and leaves discountPrice untested.
      holds: ({ price, discountPrice, discount }) =>
        discount === 0 || discountPrice * 10 === price * discount,
    },
  ],
};
