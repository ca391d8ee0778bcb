import sharp from 'sharp';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { assets } from '#engine/Assets/assets';
import { EditBox } from '#engine/Widgets/EditBox';
import { TestPage } from '#kit/browser/TestPage';
import { installHeadless } from '#kit/headless';
import type { SheetTools } from './page';
import { boxesOf, MODEL, showSheet } from './sheet';

declare const tools: SheetTools;

let opened: TestPage;

beforeAll(async () => {
  opened = await TestPage.open('tests/render/page.html');
  await opened.page.waitForFunction(() => 'tools' in window);
  await opened.page.evaluate(() => document.fonts.ready);
  await settle();
});

afterAll(async () => {
  expect(opened.errors).toEqual([]);
  await opened.close();
});

const settle = () => opened.page.evaluate(() => tools.nextFrame());

/** Where a point of a node's own space lies on the page. */
function onPage(path: string, x = 0, y = 0): Promise<{ x: number; y: number }> {
  return opened.page.evaluate(
    ([path, x, y]) => {
      const world = tools.sheet.find(path)!.toWorld({ x, y });
      return { x: world.x, y: tools.engine.stage.height - world.y };
    },
    [path, x, y] as const,
  );
}

async function readPicture(): Promise<(x: number, y: number) => string> {
  const { data, info } = await sharp(await opened.page.screenshot())
    .raw()
    .toBuffer({ resolveWithObject: true });
  return (x, y) => {
    const at = (Math.floor(y) * info.width + Math.floor(x)) * info.channels;
    return `#${data.subarray(at, at + 3).toString('hex')}`;
  };
}

const BLACK = '#000000';
const RED = '#ff0000';
const GREEN = '#00c800';
const BLUE = '#0000ff';
const YELLOW = '#ffdc00';

/** A node, a point of its space, and what is seen there. */
const SEEN: [path: string, x: number, y: number, color: string][] = [
  ['sprites/simple', -16, 16, RED],
  ['sprites/simple', 16, 16, GREEN],
  ['sprites/simple', -16, -16, BLUE],
  ['sprites/simple', 16, -16, YELLOW],
  ['sprites/sliced', -20, 20, RED],
  ['sprites/tiled', -40, 24, GREEN],
  ['sprites/tiled', -24, 24, RED],
  ['sprites/filled', -16, 16, RED],
  ['sprites/filled', 16, 16, BLACK],
  ['sprites/radial', -16, -16, BLUE],
  ['sprites/radial', 16, -16, BLACK],
  ['sprites/turned', 26, 26, GREEN],
  ['sprites/mirrored', -16, 16, '#800000'],
  ['sprites/gray', -16, 16, '#4c4c4c'],
  ['sprites/added', 5, 5, '#b57575'],
  ['masks/rect', 45, 45, GREEN],
  ['masks/rect', 55, 0, BLACK],
  ['masks/turned', 45, 45, GREEN],
  ['masks/turned', 55, 0, BLACK],
  ['masks/ellipse', 30, 30, GREEN],
  ['masks/ellipse', 45, 45, BLACK],
  ['masks/polygon', -40, 10, RED],
  ['masks/polygon', -40, 40, BLACK],
  ['masks/inverted', 60, 60, GREEN],
  ['masks/inverted', 30, 30, BLACK],
  ['masks/nested', 45, 25, GREEN],
  ['masks/nested', 55, 25, BLACK],
  ['masks/nested', 30, 5, BLACK],
  ['masks/nested', -35, 5, BLACK],
  ['drawings/range', 0, 0, '#5e1600'],
  ['drawings/range', 45, 0, '#fb3b00'],
  ['drawings/line', 50, 0, '#207080'],
  ['drawings/arrow', 0, 0, '#30c060'],
];

async function look(): Promise<typeof SEEN> {
  const colorAt = await readPicture();
  const seen: typeof SEEN = [];
  for (const [path, x, y] of SEEN) {
    const point = await onPage(path, x, y);
    seen.push([path, x, y, colorAt(point.x, point.y)]);
  }
  return seen;
}

test('pictures, masks and drawings look as they should, also after the graphics card was lost', async () => {
  expect(await look()).toEqual(SEEN);
  await opened.page.evaluate(async () => {
    const loss = tools.gl.getExtension('WEBGL_lose_context')!;
    loss.loseContext();
    await tools.nextFrame();
    loss.restoreContext();
    await tools.nextFrame();
  });
  await settle();
  expect(await look()).toEqual(SEEN);
});

test('everything stands where it stands without a screen', async () => {
  const device = installHeadless();
  device.open();
  assets.load('prefab', MODEL);
  const loaded = () => {
    device.step();
    return assets.get('prefab', MODEL);
  };
  await expect.poll(loaded).not.toBeNull();
  const sheet = showSheet();
  device.run(1);
  expect(await opened.page.evaluate(() => tools.boxesOf(tools.sheet))).toEqual(boxesOf(sheet));
});

test('a pointer and a keyboard reach the controls', async () => {
  const { mouse, keyboard } = opened.page;
  const click = async (path: string) => {
    const { x, y } = await onPage(path);
    await mouse.click(x, y);
    await settle();
  };
  const read = () =>
    opened.page.evaluate(() => {
      const { sheet } = tools;
      const textOf = (path: string) =>
        (sheet.find(path)!.components.at(-1) as unknown as { text: string }).text;
      return {
        presses: textOf('controls/button/text'),
        tab: ['a', 'b'].filter(name => sheet.find(`controls/tabs/${name}/mark`)!.active).join(),
        typed: textOf('controls/field'),
        scrolled: Math.round(sheet.find('list/view/content')!.y - 240),
      };
    });
  expect(await read()).toEqual({ presses: '0', tab: 'a', typed: '', scrolled: 0 });

  await click('controls/button');
  await click('controls/button');
  await click('controls/tabs/b');
  await click('controls/field');
  await keyboard.insertText('守城的骑士来了');
  await keyboard.press('Enter');
  await settle();
  expect(await read()).toEqual({ presses: '2', tab: 'b', typed: '守城的骑士来', scrolled: 0 });

  // A message leaves an empty field.
  await opened.page.evaluate(sent => {
    const field = tools.sheet.find('controls/field')!;
    const [box] = field.components.slice(-1) as unknown as [{ text: string }];
    field.once(sent, () => {
      box.text = '';
    });
  }, EditBox.Return);
  await click('controls/field');
  await keyboard.press('Enter');
  await settle();
  expect((await read()).typed).toBe('');

  const { x, y } = await onPage('list');
  await mouse.move(x, y);
  await mouse.down();
  await mouse.move(x, y - 150, { steps: 10 });
  await mouse.up();
  await expect.poll(async () => (await read()).scrolled).toBeGreaterThan(100);
  await mouse.wheel(0, 3000);
  await expect.poll(async () => (await read()).scrolled).toBe(720);
});

test('two hundred labels take few draw calls, and other numbers no new pictures', async () => {
  const measure = () =>
    opened.page.evaluate(async () => {
      const labels = tools.showLabels(200);
      await document.fonts.ready;
      for (let wait = 0; wait < 5; wait++) await tools.nextFrame();
      Object.assign(tools.work, { draws: 0, textures: 0, characters: 0 });
      for (const [index, label] of labels.entries()) label.text = String(9876543210 - index * 1234567);
      await tools.nextFrame();
      return tools.work;
    });
  expect(await measure()).toEqual({ draws: 1, textures: 1, characters: 0 });
});

test('when a part of the font comes, only its characters are drawn again', async () => {
  const characters = await opened.page.evaluate(async () => {
    const [label] = tools.showLabels(5);
    await tools.nextFrame();
    tools.work.characters = 0;
    label.text = '龟';
    for (let wait = 0; wait < 50 && tools.work.characters < 2; wait++) await tools.nextFrame();
    await tools.nextFrame();
    return tools.work.characters;
  });
  expect(characters).toBe(2);
});

test('a picture that comes together with new characters keeps its page', async () => {
  await opened.page.evaluate(async () => {
    const [label] = tools.showLabels(1);
    await tools.nextFrame();
    await tools.showPicture('Texture/Background/home');
    label.text = '?!';
    await tools.nextFrame();
    await tools.complete();
  });
  const colorAt = await readPicture();
  expect(colorAt(360, 1000)).not.toBe(BLACK);
});
