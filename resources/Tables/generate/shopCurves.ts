import { chapterGold, round2 } from './battleCurves';

/** The rules for prices and amounts in the store. ECONOMY.md explains how they are related. */

/** Shards in the daily store, by the hero's quality. */
export const dailyShards: Readonly<Record<number, { count: number; priceType: number; price: number }>> = {
  2: { count: 30, priceType: 1, price: 2500 },
  3: { count: 24, priceType: 1, price: 5000 },
  4: { count: 20, priceType: 1, price: 10000 },
  5: { count: 15, priceType: 2, price: 80 },
};

/** Shards for exchange coins, by quality; five purchases a week. */
export const exchangeShards: Readonly<Record<number, { count: number; price: number }>> = {
  2: { count: 30, price: 30 },
  3: { count: 24, price: 35 },
  4: { count: 20, price: 40 },
  5: { count: 15, price: 50 },
};

/** The gold for a player of a chapter who buys a number of hours of patrol. */
export const goldFor = (hours: number, chapter: number) => round2(hours * chapterGold(chapter));

// --- Recruiting ----------------------------------------------------------------------------------------------

export const RECRUIT_LEVELS = 10;

/** Draws that complete a level of the ordinary and of the advanced recruit. */
export const recruitExp = (level: number) => 20 * level;
export const advancedExp = (level: number) => 5 * level;

interface Chance {
  quality: number;
  /** Per cent at the first and at the last level. */
  first: number;
  last: number;
  /** Least and most shards. */
  shards: [number, number];
}

export const recruitChances: readonly Chance[] = [
  { quality: 2, first: 62, last: 46, shards: [20, 30] },
  { quality: 3, first: 24, last: 31, shards: [16, 24] },
  { quality: 4, first: 3.6, last: 11, shards: [14, 20] },
  { quality: 5, first: 0.4, last: 2, shards: [12, 18] },
];

export const advancedChances: readonly Chance[] = [
  { quality: 3, first: 66, last: 50, shards: [36, 50] },
  { quality: 4, first: 30, last: 40, shards: [30, 40] },
  { quality: 5, first: 4, last: 10, shards: [24, 32] },
];

/** The rest are exchange coins. */
export const coins: [number, number] = [30, 50];
