import sharp from 'sharp';
import type { AtlasFile, FrameEntry } from '#engine/Assets/AssetIndex';
import type { PictureRecipe } from '../../resources/kit/build.ts';
import type { Write } from './Store.ts';
import { type Page, packShelves } from './shelves.ts';

const PAGE_SIZE = 2048;
/** How many pixels of a picture's edge are repeated around it, so that its neighbours do not bleed in. */
const EDGE = 2;

const COMPRESSION = { quality: 85, alphaQuality: 90, smartSubsample: true, effort: 6 };

/** The default number of pixels for each design pixel. Phones show a design pixel with 1 to 1.5 of theirs. */
const SCALE = 1.5;

interface Drawing {
  recipe: PictureRecipe;
  width: number;
  height: number;
  /** Red, green, blue, alpha. */
  pixels: Uint8Array;
}

/** Draws pictures and packs them into as few pages as they need. */
export async function buildAtlas(recipes: PictureRecipe[], write: Write): Promise<AtlasFile> {
  const drawings = await Promise.all(recipes.map(draw));
  const edge = drawings.length > 1 ? EDGE : 0;
  const atlas: AtlasFile = { pages: [], frames: {} };
  for (const isStretched of [false, true]) {
    const boxes = drawings
      .filter(({ recipe }) => isStretched === (recipe.borders !== undefined))
      .map(drawing => ({ drawing, width: drawing.width + 2 * edge, height: drawing.height + 2 * edge }));
    if (boxes.length === 0) continue;
    // In stretched pictures, even small compression artefacts would become stripes.
    const compression = isStretched ? { lossless: true, effort: 6 } : COMPRESSION;
    for (const page of packShelves(boxes, PAGE_SIZE)) {
      const pixels = fillPage(page, edge);
      for (const { box, x, y } of page.boxes) {
        const name = frameName(box.drawing.recipe.path);
        atlas.frames[name] = entry(box.drawing, atlas.pages.length, x + edge, y + edge);
      }
      const { width, height } = page;
      const image = sharp(pixels, { raw: { width, height, channels: 4 } });
      const file = write(await image.webp(compression).toBuffer(), 'webp');
      atlas.pages.push({ file, width, height });
    }
  }
  return atlas;
}

/** The page's pixels. Each drawing has an edge of the given width. */
function fillPage({ width, height, boxes }: Page<{ drawing: Drawing }>, edge: number): Uint8Array {
  const pixels = new Uint8Array(width * height * 4);
  for (const { box, x, y } of boxes) copy(box.drawing, pixels, width, x + edge, y + edge, edge);
  return pixels;
}

export function frameName(path: string): string {
  return path.slice(path.lastIndexOf('/') + 1);
}

/** Draws one picture at its scale. */
export async function draw(recipe: PictureRecipe): Promise<Drawing> {
  const { path, width, height, svg, scale = SCALE } = recipe;
  const size = `width="${Math.ceil(width * scale)}" height="${Math.ceil(height * scale)}"`;
  const document = `<svg xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink" ${size} viewBox="0 0 ${width} ${height}" preserveAspectRatio="none">${svg}</svg>`;
  try {
    const image = sharp(Buffer.from(document), { unlimited: true }).ensureAlpha().raw();
    const { data, info } = await image.toBuffer({ resolveWithObject: true });
    return { recipe, width: info.width, height: info.height, pixels: data };
  } catch (error) {
    throw new Error(`cannot draw "${path}": ${(error as Error).message}`);
  }
}

function entry({ recipe, width, height }: Drawing, page: number, x: number, y: number): FrameEntry {
  const scaled = width !== recipe.width || height !== recipe.height;
  return {
    page,
    at: [x, y, width, height],
    ...(scaled && { drawn: [recipe.width, recipe.height] }),
    ...(recipe.borders && { borders: recipe.borders }),
  };
}

/** Puts a drawing on a page with its edge repeated outwards. */
function copy(
  drawing: Drawing,
  page: Uint8Array,
  pageWidth: number,
  left: number,
  top: number,
  edge: number,
): void {
  const { width, height, pixels } = drawing;
  const from = new Uint32Array(pixels.buffer, pixels.byteOffset, width * height);
  const to = new Uint32Array(page.buffer);
  for (let y = -edge; y < height + edge; y++) {
    const row = Math.min(Math.max(y, 0), height - 1) * width;
    const start = (top + y) * pageWidth + left;
    to.set(from.subarray(row, row + width), start);
    to.fill(from[row], start - edge, start);
    to.fill(from[row + width - 1], start + width, start + width + edge);
  }
}
