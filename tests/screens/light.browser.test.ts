import { afterAll, beforeAll, expect, test } from 'vitest';
import { GameSite } from '#kit/browser/GameSite';
import { progress } from '../../server/features/battle/progress';

/** Ways to the screens with the most pictures, and back. */
const WAYS = [
  ['MainPanel', 'bottomCom/layout/btnHero'],
  ['MainPanel', 'bottomCom/layout/btnCard'],
  ['MainPanel', 'bottomCom/layout/btnPet'],
  ['MainPanel', 'bottomCom/layout/btnBattle'],
  ['ChapterPanel', 'btnDungeons'],
  ['DungeonsPanel', 'bottom/btnExit'],
  ['ChapterPanel', 'bottom/btnPvp'],
  ['ArenaPanel', 'bottom/btnExit'],
] as const;

/** Megabytes of video memory that a cheap phone has for the home screen. */
const ROOM = 100;

declare global {
  interface Window {
    lacking: string[];
  }
}

/** In the page: which characters have to be fetched. */
function noteLackingCharacters(): void {
  window.lacking = [];
  const load = document.fonts.load.bind(document.fonts);
  document.fonts.load = async (font, text = '') => {
    const faces = await load(font, text);
    if (faces.length === 0) window.lacking.push(text);
    return faces;
  };
}

let site: GameSite;

beforeAll(async () => {
  site = await GameSite.open();
});

afterAll(() => site.close());

test('the home screen has room on cheap phones, also after others were shown', async () => {
  const device = await site.newDevice();
  await device.addInitScript(noteLackingCharacters);
  const visitor = await site.visit('me', device);
  await visitor.see('NoticePanel');
  const { page } = visitor;
  // The page's own few characters do: `tools/resources/page/words.ts`.
  expect(await page.evaluate(() => window.lacking.join(''))).toBe('');

  const memory = () => page.evaluate(() => window.eyes.textureBytes() / 1e6);
  await visitor.logIn();
  await visitor.skipGuides();
  await visitor.see('ChapterPanel', 'bottom/btnBattle');
  const [{ role }] = site.server.world.present;
  site.server.world.happen(role, call => progress.orders!['chapter'](call, ['8']));
  // By then, everything that is loaded in the background is complete.
  await page.waitForTimeout(8000);
  const atHome = await memory();
  expect(atHome).toBeLessThan(ROOM);

  for (const [panel, path] of WAYS) {
    await visitor.press(panel, path);
    await page.waitForTimeout(300);
  }
  expect(await memory()).toBeGreaterThan(atHome);
  await page.evaluate(() => {
    const { now } = performance;
    performance.now = () => now.call(performance) + 60_000;
  });
  await visitor.until(async () => (await memory()) <= atHome, 'the room that others have taken');
  expect(visitor.errors).toEqual([]);
});
