import { GameSite } from '#kit/browser/GameSite';
import { costliest } from './kit/costliest';
import { sourcesOf } from './kit/sourcesOf';
import { CATEGORIES, framesOf, type Span, spansOf, type Task } from './kit/trace';
import { visitGrown } from './kit/visitGrown';

/**
 * Measures how smoothly a battle opens, how it goes on on a slow device, and how soon each panel opens: in milliseconds
 * of the page's main thread, while nothing is drawn.
 */
const CHAPTER = 5;
const WAVE = 5;
/** Milliseconds in which comes what is loaded behind the home screen. */
const LOADING = 10_000;
/** Milliseconds that count as a battle's opening, and what a frame may take then. */
const OPENING = 3000;
const MOST_WHILE_OPENING = 50;
/** By how much a slow device is slower. It shows 60 frames a second, and 30 when much happens. */
const SLOWDOWN = 6;
const MOST_USUALLY = 1000 / 60;
const MOST = 1000 / 30;
/** How often each panel is opened, what it may take, and how many of the slowest are named. */
const TIMES = 3;
const MOST_TO_OPEN = 100;
const NAMED = 5;

// So that the profile can name functions and their files; it costs as much.
const site = await GameSite.open({ minify: false, sourcemap: true }, ['/tools/bench/kit/page.ts']);
try {
  const visitor = await visitGrown(site, CHAPTER);
  const { page } = visitor;
  const browser = page.context().browser()!;
  const session = await page.context().newCDPSession(page);
  await session.send('Profiler.enable');

  const trace = async (task: () => Promise<unknown>) => {
    await browser.startTracing(page, { categories: CATEGORIES });
    await task();
    return browser.stopTracing();
  };
  /** Gives the frames, the cheapest first, and names what costs most of them and of the longest. */
  const traceFrames = async (task: () => Promise<unknown>) => {
    await session.send('Profiler.start');
    const frames = framesOf(await trace(task)).sort((a, b) => a.cost - b.cost);
    const { profile } = await session.send('Profiler.stop');
    const sources = await sourcesOf(profile);
    console.log(`  most time: ${costliest(profile, sources, NAMED, frames).join(', ')}`);
    console.log(`  in the longest frame: ${costliest(profile, sources, NAMED, frames.slice(-1)).join(', ')}`);
    return frames;
  };

  await page.waitForTimeout(LOADING);
  await page.evaluate(() => window.eyes.showAllFrames());

  console.log('a battle opens');
  const opening = await traceFrames(async () => {
    await visitor.press('ChapterPanel', 'bottom/btnBattle');
    await visitor.see('BattlePanel', 'bottom/btnSummon');
    await page.waitForTimeout(OPENING);
  });
  report('longest frame', costAt(opening, 1), MOST_WHILE_OPENING);

  await visitor.playToWave(WAVE);
  console.log(`a wave on a device ${SLOWDOWN} times slower`);
  await session.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
  const wave = await traceFrames(() => page.evaluate(() => window.eyes.watchWave()));
  await session.send('Emulation.setCPUThrottlingRate', { rate: 1 });
  report('middle frame', costAt(wave, 0.5), MOST_USUALLY);
  report('95 % at most', costAt(wave, 0.95), MOST_USUALLY);
  report('longest frame', costAt(wave, 1), MOST);
  console.log('frames a second'.padEnd(32), rateOf(wave).toFixed(0));

  await visitor.playBattle();
  const visits = await trace(() =>
    page.evaluate(async times => {
      await window.guide.grow();
      for (const panel of window.guide.panels) await window.guide.visit(panel, times);
    }, TIMES),
  );
  const openings = spansOf(visits, 'open', 'seen');
  console.log('panels open');
  reportSlowest(
    'the first time',
    openings.filter((_opening, index) => index % TIMES === 0),
  );
  reportSlowest(
    'later',
    openings.filter((_opening, index) => index % TIMES > 0),
  );
  for (const error of visitor.errors) console.error(error);
} finally {
  await site.close();
}

/** Frames are given with the cheapest first. */
function costAt(frames: readonly Task[], share: number): number {
  return frames[Math.ceil(share * frames.length) - 1].cost / 1000;
}

function rateOf(frames: readonly Task[]): number {
  const starts = frames.map(({ start }) => start);
  return ((frames.length - 1) * 1e6) / (Math.max(...starts) - Math.min(...starts));
}

function report(what: string, time: number, most: number): void {
  console.log(what.padEnd(32), `${time.toFixed(1)} of ${most.toFixed(0)}`);
}

function reportSlowest(when: string, openings: Span[]): void {
  openings.sort((a, b) => b.cost - a.cost);
  report(when, openings[0].cost / 1000, MOST_TO_OPEN);
  for (const { name, cost, start, end } of openings.slice(0, NAMED)) {
    const wait = (end - start) / 1000;
    console.log(`  ${name.padEnd(30)} ${(cost / 1000).toFixed(1)}, seen after ${wait.toFixed(0)}`);
  }
}
