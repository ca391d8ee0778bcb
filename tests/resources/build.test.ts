import { mkdtempSync, readFileSync, rmSync, statSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import sharp from 'sharp';
import { afterAll, beforeAll, expect, test } from 'vitest';
import type { AssetIndex, AtlasFile } from '#engine/Assets/AssetIndex';
import type { PictureRecipe } from '../../resources/kit/build';
import { buildAssets } from '../../tools/resources/buildAssets';
import { firstPackage } from '../../tools/resources/firstPackage';
import { emptyPlan, type Plan } from '../../tools/resources/recipes';
import { Store } from '../../tools/resources/Store';
import { packShelves } from '../../tools/resources/shelves';
import type { PackedFile } from '../../tools/tables/pack';

let folder: string;
beforeAll(() => {
  folder = mkdtempSync(join(tmpdir(), 'resources-'));
});
afterAll(() => rmSync(folder, { recursive: true }));

function picture(path: string, color: string, more: Partial<PictureRecipe> = {}): PictureRecipe {
  const svg = `<rect width="20" height="10" fill="${color}"/>`;
  return { path, width: 20, height: 10, svg, ...more };
}

function plan(...pictures: PictureRecipe[]): Plan {
  return { ...emptyPlan(), pictures: new Map(pictures.map(recipe => [recipe.path, recipe])) };
}

async function build(content: Plan, tables: PackedFile[] = []): Promise<AssetIndex> {
  const store = new Store(folder, 'tools');
  const index = await buildAssets(content, tables, store);
  store.close();
  return index;
}

const read = (file: string) => readFileSync(join(folder, file));
const pageOf = (index: AssetIndex, asset: string) => {
  const { file, key } = index.assets[asset];
  const atlas = JSON.parse(read(file).toString()) as AtlasFile;
  return { ...atlas.frames[key!], file: atlas.pages[atlas.frames[key!].page].file };
};

test('each picture stands in the atlas where the index says, up to its very edge', async () => {
  const borders: [number, number, number, number] = [4, 3, 4, 3];
  const index = await build(
    plan(
      picture('Atlas/Fruit/apple', '#ff0000'),
      picture('Atlas/Fruit/lime', '#00ff00', { borders }),
      picture('Atlas/Fruit/plum', '#0000ff', { scale: 1 }),
    ),
  );
  const colors = { apple: [255, 0, 0], lime: [0, 255, 0], plum: [0, 0, 255] };
  for (const [name, color] of Object.entries(colors)) {
    const { at, file } = pageOf(index, `frame Atlas/Fruit/${name}`);
    // One pixel more on each side is what a smoothing screen sees.
    const [left, top, width, height] = [at[0] - 1, at[1] - 1, at[2] + 2, at[3] + 2];
    const pixels = await sharp(read(file))
      .extract({ left, top, width, height })
      .ensureAlpha()
      .raw()
      .toBuffer();
    for (let i = 0; i < pixels.length; i += 4) {
      const distance = Math.max(...color.map((value, channel) => Math.abs(pixels[i + channel] - value)));
      expect(distance).toBeLessThan(60);
      expect(pixels[i + 3]).toBe(255);
    }
  }
  expect(pageOf(index, 'frame Atlas/Fruit/lime')).toMatchObject({ drawn: [20, 10], borders });
  expect(pageOf(index, 'frame Atlas/Fruit/plum')).not.toHaveProperty('drawn');
  expect(index.assets['atlas Atlas/Fruit/AutoAtlas']).toEqual(index.assets['atlas Atlas/Fruit']);
});

test('only what has changed is made again, and what nobody needs is removed', async () => {
  const kept = picture('Atlas/Kept/a', '#123456');
  const first = await build(
    plan(kept, picture('Atlas/Changed/a', '#ff0000'), picture('Atlas/Gone/a', '#00ff00')),
  );
  const fileOf = (index: AssetIndex, asset: string) => join(folder, pageOf(index, asset).file);
  const keptFile = fileOf(first, 'frame Atlas/Kept/a');
  const goneFile = fileOf(first, 'frame Atlas/Gone/a');
  const before = statSync(keptFile).mtimeMs;

  const second = await build(plan(kept, picture('Atlas/Changed/a', '#0000ff')));
  expect(statSync(keptFile).mtimeMs).toBe(before);
  expect(fileOf(second, 'frame Atlas/Changed/a')).not.toBe(
    join(folder, pageOf(second, 'frame Atlas/Kept/a').file),
  );
  expect(() => statSync(goneFile)).toThrow();
});

test('a faulty view is reported and keeps back no other', async () => {
  const content = plan(picture('Atlas/Fruit/apple', '#ff0000'));
  const view = (frame: string) => ({ name: 'root', parts: [{ type: 'Sprite', frame }] });
  content.views.set('View/Test/GoodView', view('Atlas/Fruit/apple'));
  content.views.set('View/Test/BadView', view('Atlas/Fruit/aple'));
  content.prefabs.set('Prefab/Lost', { name: 'lost', parts: [{ type: 'Skeleton', data: 'Model/Nobody' }] });
  content.prefabs.set('Prefab/Odd', { name: 'odd', parts: [{ type: 'Spirit' }] });
  const layout = { type: 'Layout', directoin: 'vertical' };
  content.prefabs.set('Prefab/Typo', { name: 'typo', children: [{ name: 'row', parts: [layout] }] });
  const { assets } = await build(content);
  expect(content.faults).toEqual([
    'View/Test/BadView: there is no picture "Atlas/Fruit/aple"',
    'Prefab/Lost: there is no skeleton "Model/Nobody"',
    expect.stringContaining('Prefab/Odd: '),
    'Prefab/Typo: "row" gives Layout a "directoin", which it does not have',
  ]);
  expect(Object.keys(assets)).toContain('prefab View/Test/GoodView');
  expect(Object.keys(assets)).not.toContain('prefab View/Test/BadView');
});

test('archives are taken over byte for byte', async () => {
  const bytes = new Uint8Array([0, 255, 13, 10, 7]);
  const { assets } = await build(plan(), [
    { type: 'bytes', path: 'Config/data', bytes },
    { type: 'text', path: 'Config/mask_word', bytes: Buffer.from('坏词') },
  ]);
  expect(new Uint8Array(read(assets['bytes Config/data'].file))).toEqual(bytes);
  expect(read(assets['text Config/mask_word'].file).toString()).toBe('坏词');
});

test('boxes lie apart on their pages, and a full page is followed by another', () => {
  const boxes = Array.from({ length: 80 }, (_, i) => ({
    width: 10 + ((i * 37) % 50),
    height: 10 + ((i * 61) % 70),
  }));
  const pages = packShelves(boxes, 200);
  expect(pages.length).toBeGreaterThan(1);
  expect(pages.flatMap(page => page.boxes)).toHaveLength(boxes.length);
  for (const page of pages) {
    expect(Math.max(page.width, page.height)).toBeLessThanOrEqual(200);
    const taken = page.boxes.flatMap(({ box, x, y }) =>
      Array.from(
        { length: box.width * box.height },
        (_, i) => (y + Math.floor(i / box.width)) * 200 + x + (i % box.width),
      ),
    );
    expect(new Set(taken).size).toBe(taken.length);
  }
});

test('the first package holds what the first screens are made of, and nothing else', async () => {
  const content = plan(picture('Atlas/First/logo', '#ff0000'), picture('Atlas/Later/boss', '#00ff00'));
  const logo = { name: 'logo', parts: [{ type: 'Sprite', frame: 'Atlas/First/logo' }] };
  content.views.set('View/Login/LoginView', { name: 'LoginView', children: [logo] });
  const index = await build(content);
  const { file } = index.assets['frame Atlas/First/logo'];
  const view = index.assets['prefab View/Login/LoginView'].file;
  const page = pageOf(index, 'frame Atlas/First/logo').file;
  const first = firstPackage(index, folder);
  expect(first.files).toEqual([file, view, page].sort());
  expect(first.bytes).toBe(first.files.reduce((sum, name) => sum + read(name).length, 0));
});
