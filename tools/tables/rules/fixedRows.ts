/*
 * Lists as plain data the rows that the tables must contain because code refers to them by number.
 * Two small helpers build the entries: one for a single row with several required values, one for
 * a series of numbers in the same column. Ids that exist as an enumeration are taken from there,
 * so a new member of ItemId or FeatureId becomes a requirement without a change here.
 */
import { FeatureId } from '#game/Config/Ids/FeatureId';
import { ItemId } from '#game/Config/Ids/ItemId';

/** Rows that the game's code relies on: the table, and the required values by column. */
export interface FixedRow {
  table: string;
  /**
   * The values belong together in one row: card 105 at level 0 must itself have type 2. Columns
   * that aren't named are left open.
   */
  row: Readonly<Record<string, number>>;
  /**
   * A short phrase that names what needs the row, not a whole sentence.
   */
  why: string;
}

const row = (table: string, row: FixedRow['row'], why: string): FixedRow => ({ table, row, why });

/** The numbers of an enumeration. */
const idsOf = (ids: object): number[] => Object.values(ids).filter(id => typeof id === 'number');

/**
 * Makes one requirement for each number, all with the same reason. For a column such as "type",
 * which many rows may share, the number asks for some row of that type, not for a certain one.
 */
function rows(table: string, column: string, ids: readonly number[], why: string): FixedRow[] {
  return ids.map(id => row(table, { [column]: id }, why));
}

/** How the steps of each guide are completed, as their scripts expect it. */
const GUIDE_STEPS: Readonly<Record<number, readonly number[]>> = {
  1: [2, 0, 1, 3, 3, 3, 2, 3, 3, 3, 2, 0, 1, 3, 3, 3, 1],
  2: [2, 2, 2, 2, 2, 2, 2],
  3: [1, 3, 3, 1, 3, 1],
  4: [3],
  5: [2],
};

/**
 * Numbers written out here repeat what code elsewhere expects, so both have to change together.
 * Card 105 needs the battle levels 1 to 4: the first comes from the list of three cards, the
 * others from the line on merging. The guides at the end are unfolded step by step, with steps
 * counted from 1: the list [3] of guide 4 becomes the row with id 4, step 1 and kind 3, and the
 * second entry of guide 3 becomes step 2 with kind 3. Inserting a kind therefore shifts all later
 * steps of that guide.
 */
export const fixedRows: readonly FixedRow[] = [
  ...rows('item', 'id', idsOf(ItemId), 'an item that code names'),
  ...[102, 105, 108].flatMap(cardId => [
    row('card', { cardId, level: 0, type: 2 }, 'a card of the first battle'),
    row('battle', { cardId, level: 1 }, 'a card of the first battle'),
  ]),
  ...[2, 3, 4].map(level => row('battle', { cardId: 105, level }, 'merged in the first battle')),
  row('card', { cardId: 100, level: 0 }, 'the sunflower'),
  row('battle', { id: 2, type: 0 }, 'the land of the second chapter'),
  ...rows('battle', 'id', [3011, 3031, 4011, 5011, 6011, 6012, 6013, 6014], 'an obstacle of the maps'),
  row('skill', { id: 2000 }, 'the big skill'),
  row('chapter', { id: 1, type: 1 }, 'the beginning'),
  row('chapter', { id: 6001, type: 6 }, 'the arena'),
  row('chapter', { id: 9001, type: 9 }, 'the guild boss'),
  ...rows('chapter', 'type', [2, 4, 5, 7, 8], 'a kind of chapter with a screen of its own'),
  row('hero', { id: 1 }, 'the first level'),
  row('fashion', { fashionId: 101, level: 0 }, 'the default skin'),
  row('tag', { id: 52 }, 'the badge of bosses'),
  ...[1, 2, 3, 4, 5, 6].map(kind => row('qianghua', { type: 1, kind, level: 0 }, 'an equipment slot')),
  ...[1, 2, 3, 4, 5, 6].map(kind => row('item', { type: 4, kind }, 'equipment for a slot')),
  ...rows('actionOpen', 'id', idsOf(FeatureId), 'a feature'),
  ...rows('pay', 'payId', [2001, 4001, 4002, 5001, 6001], 'a product with a screen of its own'),
  row('pay', { type: 3 }, 'the first recharge'),
  ...rows('payCard', 'id', [1, 2], 'the card without ads or the month card'),
  ...rows('daySpecialOffer', 'id', [1001, 1002, 1003, 1004], 'an offer with a title colour of its own'),
  ...rows('activity', 'type', [1, 2, 3], 'a kind of event'),
  ...rows('funcShop', 'type', [1, 2, 3], 'a function shop'),
  ...rows('greatGift', 'type', [1, 2], 'a tab of the gift packs'),
  ...rows('payDayGift', 'type', [1, 2], 'a series of the daily recharge'),
  ...rows('arenaTask', 'type', [1, 2], 'a list of arena tasks'),
  ...rows('task', 'type', [1, 2, 3, 4], 'a list of tasks'),
  ...rows('taskActive', 'type', [1, 2, 3, 4], 'a list of tasks'),
  ...rows('signIn', 'id', [1, 2, 3, 4, 5, 6, 7], 'a day of the sign-in'),
  ...[1, 2].flatMap(lotteryType => [
    row('lottery', { lotteryType, type: 1, level: 1 }, 'the first level of a recruit'),
    row('lottery', { lotteryType, type: 2 }, 'the recruit by video'),
  ]),
  ...rows('gangIcon', 'id', [1], 'the default flag'),
  ...rows('gang', 'level', [1], 'a new guild'),
  ...rows('head', 'activeType', [0], 'a head for everybody'),
  row('guide', { id: 0 }, 'the hint that the path is blocked'),
  ...Object.entries(GUIDE_STEPS).flatMap(([id, kinds]) =>
    kinds.map((kind, index) =>
      row('guide', { id: Number(id), step: index + 1, kind }, 'a step of the tutorial'),
    ),
  ),
];
