import sharp from 'sharp';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { TestPage } from '#kit/browser/TestPage';
import type { Tools } from './page';
import { NETWORK_LINES } from './scenarios';
import type { Sound } from './sound';
import { startServer } from './testServer';

declare const tools: Tools;

let opened: TestPage;
let server: Awaited<ReturnType<typeof startServer>>;

beforeAll(async () => {
  const index = { version: 1, assets: { 'texture 图/a b#1': { file: '图/a b#1.png', bytes: 0 } } };
  const background = { r: 255, g: 0, b: 0, alpha: 0.5 };
  server = await startServer({
    'index.json': Buffer.from(JSON.stringify(index)),
    '图/a b#1.png': await sharp({ create: { width: 30, height: 20, channels: 4, background } })
      .png()
      .toBuffer(),
  });
  opened = await TestPage.open('tests/device/page.html?uid=%E4%BA%8C&bad=%E4%B&uid=%E4%B8%89');
  await opened.page.waitForFunction(() => 'tools' in window);
});

afterAll(async () => {
  await opened?.close();
  server?.close();
});

test('HTTP and sockets against a real server', async () => {
  expect(await opened.page.evaluate(port => tools.tryNetwork(port), server.port)).toEqual(NETWORK_LINES);
});

test('pictures are loaded by names of every kind', async () => {
  const load = async (port: number) => {
    const { assets, FetchSource, until } = tools;
    let result: unknown = null;
    assets.open(new FetchSource(`http://127.0.0.1:${port}/files/`), () =>
      assets.load('texture', '图/a b#1', (error, page) => {
        result = error?.message ?? [page!.width, page!.height, page!.source instanceof Blob];
      }),
    );
    await until(() => result !== null);
    return result;
  };
  expect(await opened.page.evaluate(load, server.port)).toEqual([30, 20, true]);
});

test('storage, the address, copying and uncaught errors', async () => {
  const { page } = opened;
  const query = await page.evaluate(() => tools.device.page.query);
  expect(query).toEqual({ uid: '三', bad: '%E4%B' });

  opened.errors.length = 0;
  const stored = await page.evaluate(() => {
    const heard: string[] = [];
    tools.device.page.onUncaughtError(message => heard.push(message));
    const { storage } = tools.device;
    const large = 'x'.repeat(6_000_000);
    const answers = [
      storage.set('a', '1'),
      storage.set('b', large),
      storage.set('c', large),
      storage.set('d', '4'),
    ];
    return new Promise<unknown>(done =>
      setTimeout(() => done([answers, storage.get('a'), storage.get('b'), heard]), 50),
    );
  });
  expect(stored).toEqual([[true, false, false, true], '1', null, [expect.stringContaining('quota')]]);

  await page.click('input');
  expect(await page.evaluate(() => tools.device.page.copyText('一\n"2"'))).toBe(true);
  expect(await page.locator('textarea').count()).toBe(0);
  await page.click('input');
  await page.keyboard.press('Control+V');
  expect(await page.inputValue('input')).toBe('一 "2"');
});

test('a return within the same frame confirms all that was typed', async () => {
  const { page } = opened;
  const told = await page.evaluateHandle(() => tools.openField());
  await page.keyboard.type('wolf');
  await page.keyboard.press('Enter');
  await page.evaluate(() => tools.frameQueue.deliver());
  expect(await told.jsonValue()).toEqual(['wolf', 'return', 'wolf', 'end']);
});

test('sound waits for the first touch, and is silent while nobody sees the page', async () => {
  const page = await opened.page.context().browser()!.newPage();
  await page.goto(new URL('tests/device/sound.html', opened.address).href);
  await page.waitForFunction(() => 'sound' in window);
  const ask = <T>(question: (sound: Sound) => T) =>
    page.evaluate(`(${question})(window.sound)`) as Promise<T>;
  // The page has stored this itself, since a call from the test would count as a touch.
  expect(await ask(sound => sound.untouched)).toEqual({ state: 'suspended', music: true, click: false });

  await page.mouse.click(5, 5);
  await expect.poll(() => ask(sound => sound.context.state)).toBe('running');
  expect(await ask(sound => sound.click().playing)).toBe(true);
  await expect.poll(() => ask(sound => sound.lastClick.playing)).toBe(false);
  // Many at the same moment are heard as one.
  expect(await ask(sound => [sound.click().playing, sound.click().playing])).toEqual([true, false]);
  expect(await ask(sound => sound.music.playing)).toBe(true);

  const show = (hidden: boolean) =>
    page.evaluate(value => {
      Object.defineProperty(document, 'hidden', { value, configurable: true });
      document.dispatchEvent(new Event('visibilitychange'));
    }, hidden);
  await show(true);
  await expect.poll(() => ask(sound => sound.context.state)).toBe('suspended');
  expect(await ask(sound => sound.click().playing)).toBe(false);
  await show(false);
  await expect.poll(() => ask(sound => sound.context.state)).toBe('running');
  expect(await ask(sound => sound.stopAll())).toBe(false);
});
