import { GameSite } from '#kit/browser/GameSite';
import { heapOf } from './kit/heapOf';
import { visitGrown } from './kit/visitGrown';

/** Measures whether a long visit makes the page heavier: each panel many times, a rest at home, many battles. */
const TIMES = 20;
/** Whoever has come to the last chapter wins an early one, and sees all of its waves. */
const STAND = 12;
const CHAPTER = 5;
/** Megabytes of video memory that a cheap phone has for the home screen. */
const ROOM = 100;
/** The share by which the collected heap may grow once everything was seen: panels are kept. */
const GROWTH = 0.1;
/** Milliseconds in which comes what is loaded behind the home screen. */
const LOADING = 10_000;
/** Milliseconds after which the page has given back what nobody sees. */
const REST = 60_000;

const site = await GameSite.open({}, ['/tools/bench/kit/page.ts']);
try {
  const visitor = await visitGrown(site, STAND);
  const { page } = visitor;
  const session = await page.context().newCDPSession(page);
  const measure = async (when: string) => {
    const heap = await heapOf(session);
    const textures = await page.evaluate(() => window.eyes.textureBytes());
    console.log(when.padEnd(40), `heap ${toMegabytes(heap)}, textures ${toMegabytes(textures)}`);
    return { heap, textures };
  };
  const visitPanels = (times: number) =>
    page.evaluate(async times => {
      for (const panel of window.guide.panels) await window.guide.visit(panel, times);
    }, times);
  const fight = (battles: number) =>
    visitor['hurry'](() =>
      page.evaluate(
        async ([chapter, battles]) => {
          for (let battle = 0; battle < battles; battle++) await window.guide.fight(chapter);
        },
        [CHAPTER, battles],
      ),
    );

  await page.waitForTimeout(LOADING);
  await measure('at home');
  await page.evaluate(() => window.eyes.showAllFrames());
  await page.evaluate(() => window.guide.grow());
  await visitPanels(1);
  await fight(1);
  const before = await measure('each panel and a battle once');
  await visitPanels(TIMES - 1);
  await measure(`each panel ${TIMES} times`);
  await page.waitForTimeout(REST);
  await measure('a minute at home');
  await fight(TIMES - 1);
  await measure(`${TIMES} battles`);
  await page.waitForTimeout(REST);
  const after = await measure('a minute at home');

  const growth = after.heap / before.heap - 1;
  console.log(`the heap has grown by ${(100 * growth).toFixed(1)} % (${100 * GROWTH} at most)`);
  console.log(`textures take ${toMegabytes(after.textures)} (${ROOM} at most)`);
  for (const error of visitor.errors) console.error(error);
} finally {
  await site.close();
}

function toMegabytes(bytes: number): string {
  return `${(bytes / 1e6).toFixed(1)} MB`;
}
