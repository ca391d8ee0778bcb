import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';
import sharp from 'sharp';
import { afterAll, expect, test } from 'vitest';
import { KeptGame } from '../../tools/look/KeptGame';

const game = new KeptGame(`${resolve('.')}/`);
afterAll(() => game.close());

test('a panel is shown with its sample, in the asked size', async () => {
  const file = join(tmpdir(), `look-${process.pid}.png`);
  const { faults } = await game.look({ what: 'BuyVitPanel', file, height: '1560', lang: 'en' });
  expect(faults).toEqual([]);
  const picture = sharp(file);
  expect(await picture.metadata()).toMatchObject({ width: 720, height: 1560 });
  // The paper of the window, below its cards.
  const [red] = await picture.extract({ left: 360, top: 980, width: 1, height: 1 }).raw().toBuffer();
  expect(red).toBeGreaterThan(235);

  const missed = await game.look({ what: 'BuyVitPanel', file, tap: ['root/nothing'] });
  expect(missed).toEqual({ faults: [expect.stringContaining('BuyVitPanel has no "root/nothing"')] });
});
