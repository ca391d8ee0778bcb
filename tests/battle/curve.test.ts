import { afterAll, beforeAll, expect, test } from 'vitest';
import { Challenger } from '../../tools/tables/balance/Challenger';

let challenger: Challenger;

beforeAll(async () => {
  challenger = await Challenger.open();
});

afterAll(() => challenger.close());

const SEEDS = [1, 2, 3, 4];

test.each([
  ['the first chapter is won by anybody who builds at all', { chapter: 1, stand: 1 }, 4, 4],
  ['and the second with what the first one left', { chapter: 2, stand: 2, growth: 1 }, 3, 4],
  ['the fourth is lost without any growth', { chapter: 4, stand: 4, growth: 1 }, 0, 0],
  ['the fifth is won with the growth of its time', { chapter: 5, stand: 5 }, 3, 4],
  ['and lost with that of the fourth', { chapter: 5, stand: 5, growth: 4 }, 0, 1],
])('%s', async (_name, bout, least, most) => {
  let won = 0;
  for (const seed of SEEDS) if ((await challenger.fight({ ...bout, seed })).isWon) won++;
  expect(won).toBeGreaterThanOrEqual(least);
  expect(won).toBeLessThanOrEqual(most);
});
