import { GameSite } from '#kit/browser/GameSite';
import { costliest } from './kit/costliest';
import { sourcesOf } from './kit/sourcesOf';
import { CATEGORIES, framesOf } from './kit/trace';
import { visitGrown } from './kit/visitGrown';

/**
 * Measures the load of the main story's largest swarm on a browser's main thread, at normal speed, in a battle that a
 * beginner with the planned growth has built up.
 */
const CHAPTER = 10;
const SWARM = 7;
/** Milliseconds that 99 of 100 frames may take. */
const MOST = 16;
const MOST_USUALLY = 6;
/**
 * The longest frames are caused by things that happen only once: the first use of an effect, a character, or a shader.
 */
const LONGEST = 3;

// Not minified, so that the profile can name functions and their files. This does not change the cost.
const site = await GameSite.open({ minify: false, sourcemap: true });
try {
  const visitor = await visitGrown(site, CHAPTER);
  const { page } = visitor;
  await visitor.press('ChapterPanel', 'bottom/btnBattle');
  await visitor.see('BattlePanel', 'bottom/btnSummon');
  await visitor.playToWave(SWARM);
  await page.evaluate(() => window.eyes.showAllFrames());

  const profiler = await page.context().newCDPSession(page);
  await profiler.send('Profiler.enable');
  await profiler.send('Profiler.start');
  const browser = page.context().browser()!;
  await browser.startTracing(page, { categories: CATEGORIES });
  const monsters = await page.evaluate(() => window.eyes.watchWave());
  const frames = framesOf(await browser.stopTracing()).sort((a, b) => a.cost - b.cost);
  const { profile } = await profiler.send('Profiler.stop');

  const sources = await sourcesOf(profile);
  const costOf = (share: number) => frames[Math.ceil(share * frames.length) - 1].cost / 1000;
  console.log(
    `${frames.length} frames, at most ${monsters} monsters; the main thread's milliseconds a frame`,
  );
  console.log('middle'.padEnd(20), costOf(0.5).toFixed(1));
  console.log('99 % at most'.padEnd(20), `${costOf(0.99).toFixed(1)} of ${MOST_USUALLY}`);
  console.log('longest'.padEnd(20), `${costOf(1).toFixed(1)} of ${MOST}`);
  for (const line of costliest(profile, sources, 8, frames)) console.log(`  ${line}`);
  for (const frame of frames.slice(-LONGEST).reverse()) {
    const costs = costliest(profile, sources, 3, [frame]);
    console.log(`${(frame.cost / 1000).toFixed(1)}: ${costs.join(', ')}`);
  }
} finally {
  await site.close();
}
