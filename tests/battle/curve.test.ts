import { afterAll, beforeAll, expect, test } from 'vitest';
import { Challenger } from '../../tools/tables/balance/Challenger';

let challenger: Challenger;

beforeAll(async () => {
  challenger = await Challenger.open();
});

afterAll(() => challenger.close());

test.each([
  ['the first chapter is won by anybody who builds at all', { chapter: 1, stand: 1 }, [1, 2, 3], true],
  ['and the second with what the first one left', { chapter: 2, stand: 2, growth: 1 }, [1], true],
  ['the fourth is lost without any growth', { chapter: 4, stand: 4, growth: 1 }, [1, 2], false],
])('%s', async (_name, bout, seeds, isWon) => {
  for (const seed of seeds) expect(await challenger.fight({ ...bout, seed })).toMatchObject({ isWon });
});
