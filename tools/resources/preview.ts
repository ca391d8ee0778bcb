import { writeFileSync } from 'node:fs';
import sharp, { type OverlayOptions, type Sharp } from 'sharp';
import type { NodeData } from '#engine/Scene/Prefab';
import { arrange } from '../../resources/kit/arrange.ts';
import type { PictureRecipe } from '../../resources/kit/build.ts';
import sheet from '../../resources/kit/sheet.tsx';
import { TestPage } from '../../tests/kit/browser.ts';
import { draw } from './atlas.ts';
import { pictureSize } from './buildAssets.ts';
import { readPlan } from './recipes.ts';

/*
 * Draws a view, a folder of pictures or all elements of the kit to a picture:
 *   npx tsx tools/resources/preview.ts View/Login/LoginView|Atlas/General|kit [file.png] [height or zoom]
 * Views show the pictures of the last build.
 */

const SHEET_WIDTH = 1400;
const GAP = 10;

const [wanted, file = 'preview.png', option] = process.argv.slice(2);
const plan = await readPlan();
for (const fault of plan.faults) console.error(fault);

const view = wanted === 'kit' ? sheet : plan.views.get(wanted);
if (view) await drawView(arrange(view, pictureSize(plan)), Number(option ?? 1280));
else await drawPictures(Number(option ?? 1));

async function drawView(data: NodeData, height: number): Promise<void> {
  const tab = await TestPage.open('tools/resources/previewPage.html', { height });
  try {
    await tab.page.waitForFunction('window.show');
    await tab.page.evaluate(([view, height]) => (window as any).show(view, 720, height), [
      data,
      height,
    ] as const);
    await tab.page.screenshot({ path: file });
  } finally {
    for (const error of tab.errors) console.error(error);
    await tab.close();
  }
}

async function drawPictures(scale: number): Promise<void> {
  const pictures = [...plan.pictures.values()].filter(({ path }) => path.startsWith(wanted));
  if (pictures.length === 0) throw new Error(`there is neither a view nor a picture "${wanted}"`);
  const sheet = await lay(pictures, scale);
  writeFileSync(file, await sheet.png().toBuffer());
}

/** Pictures side by side, in rows. */
async function lay(pictures: PictureRecipe[], scale: number): Promise<Sharp> {
  const drawings = await Promise.all(pictures.map(picture => draw({ ...picture, scale })));
  const places: OverlayOptions[] = [];
  let left = GAP;
  let top = GAP;
  let row = 0;
  for (const { width, height, pixels } of drawings) {
    if (left + width + GAP > SHEET_WIDTH) {
      left = GAP;
      top += row + GAP;
      row = 0;
    }
    places.push({ input: Buffer.from(pixels), raw: { width, height, channels: 4 }, left, top });
    left += width + GAP;
    row = Math.max(row, height);
  }
  const paper = { width: SHEET_WIDTH, height: top + row + GAP, channels: 4 as const, background: '#7d93a8' };
  return sharp({ create: paper }).composite(places);
}
