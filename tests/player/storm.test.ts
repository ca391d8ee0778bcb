import { onTestFailed, test, vi } from 'vitest';

/** To search for more faults: STORMS=200 npx vitest run tests/player/storm */
const storms = Number(process.env.STORMS ?? 5);
/** Each loads the whole game, which takes its time on a busy machine. */
const PATIENCE = 120_000;
const seeds = Array.from({ length: storms }, (_, index) => index + 1);

test.each(seeds)('both sides agree through storm %i', { timeout: PATIENCE }, async seed => {
  const log: string[] = [];
  onTestFailed(() => console.log(`storm ${seed}, step ${log.length}:`, log.slice(-5)));
  // The game lives once in a process, unless its modules are loaded anew.
  vi.resetModules();
  const { storm } = await import('./storm');
  await storm(seed, log);
});
