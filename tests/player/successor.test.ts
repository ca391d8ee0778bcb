import { expect, test, vi } from 'vitest';

test('who plays after somebody else on the same page finds each screen as on a new page', async () => {
  const page = await import('./successor');
  const world = await page.useEverything();
  // The game lives once in a process, unless its modules are loaded anew.
  vi.resetModules();
  const newPage = await import('./successor');
  const newWorld = await newPage.openPage(world);
  const wanted = await newPage.lookAround(newWorld);
  await newWorld.close();

  await page.handOver(world);
  const found = await page.lookAround(world);
  await world.close();
  expect(newWorld.game.takeErrors()).toEqual([]);
  expect(found).toEqual(wanted);
});
