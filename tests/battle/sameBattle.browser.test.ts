import { afterAll, beforeAll, expect, test } from 'vitest';
import { FullBattle } from '#kit/battle/FullBattle';
import { TestPage } from '#kit/browser/TestPage';
import { installHeadless } from '#kit/headless';

declare global {
  interface Window {
    FullBattle: typeof FullBattle;
  }
}

const SECONDS = 60;

let opened: TestPage;

beforeAll(async () => {
  opened = await TestPage.open('tests/battle/sameBattle.html');
  await opened.page.waitForFunction(() => 'FullBattle' in window);
});

afterAll(async () => {
  expect(opened.errors).toEqual([]);
  await opened.close();
});

test('a battle goes alike in Node and in a browser, and whenever it is played again', async () => {
  installHeadless().open();
  await FullBattle.load();
  const outcome = FullBattle.play(SECONDS);
  expect(outcome).toMatch(/^[1-9]\d+ fallen/);
  expect(FullBattle.play(SECONDS)).toBe(outcome);
  expect(await opened.page.evaluate(seconds => window.FullBattle.play(seconds), SECONDS)).toBe(outcome);
});
