import { readSheet } from '../../../tools/tables/readSheet';
import { levels } from './levels';

type Items = number[][];

interface Level {
  level: number;
  free: Items;
  advanced: Items;
  luxury: Items;
}

interface Season {
  id: number;
  /** The ids of the things whose shards it brings. */
  advanced: number;
  luxury: number;
}

interface Day {
  day: number;
  free: Items;
  paid: Items;
}

const LEVELS = 40;
const SHARDS = 15;

/**
 * A point of stamina gives a point of experience, so that a level takes an active day, and a season has forty-two days.
 */
const LEVEL_EXP = 120;

const pattern = readSheet<Level>('shop/source/pass');
const seasons = readSheet<Season>('shop/source/seasons');
const week = readSheet<Day>('shop/source/week');

export function tables() {
  return {
    payToken: seasons.flatMap(passRows),
    payWeek: seasons.flatMap(({ id }) =>
      week.map(({ day, free, paid }) => ({
        id: id * 10 + day,
        group: id,
        day,
        payItem1: free,
        payItem2: paid,
      })),
    ),
  };
}

function passRows(season: Season) {
  return levels(1, LEVELS).map(level => {
    const { free, advanced, luxury } = pattern[(level - 1) % pattern.length];
    const isTenth = level % pattern.length === 0;
    return {
      id: season.id * 100 + level,
      group: season.id,
      level,
      power: LEVEL_EXP,
      payItem1: free,
      payItem2: isTenth ? [[season.advanced, SHARDS], ...advanced] : advanced,
      payItem3: isTenth ? [[season.luxury, SHARDS], ...luxury] : luxury,
    };
  });
}
