import sharp, { type OverlayOptions } from 'sharp';
import type { PictureRecipe } from '../../resources/kit/build.ts';
import { draw, frameName } from '../resources/atlas.ts';
import { readPlan } from '../resources/recipes.ts';

const WIDTH = 1400;
const GAP = 10;
const LINE = 20;
/** Landscapes are drawn smaller. */
const WIDEST = 330;

/** Draws all pictures whose paths begin with a text, side by side, with their names below. */
export async function drawPictures(start: string, file: string): Promise<string[]> {
  const plan = await readPlan();
  const pictures = [...plan.pictures.values()].filter(({ path }) => path.startsWith(start));
  if (pictures.length === 0) throw new Error(`there is no picture "${start}"`);
  const places: OverlayOptions[] = [];
  let left = GAP;
  let top = GAP;
  let row = 0;
  for (const recipe of pictures) {
    const { width, height, pixels } = await draw({ ...recipe, scale: Math.min(1, WIDEST / recipe.width) });
    const name = nameOf(recipe);
    const cell = Math.max(width, name.width);
    if (left + cell + GAP > WIDTH) {
      left = GAP;
      top += row + GAP;
      row = 0;
    }
    places.push({ input: Buffer.from(pixels), raw: { width, height, channels: 4 }, left, top });
    places.push({ input: name.image, left, top: top + height });
    left += cell + GAP;
    row = Math.max(row, height + LINE);
  }
  const paper = { width: WIDTH, height: top + row + GAP, channels: 4 as const, background: '#7d93a8' };
  await sharp({ create: paper }).composite(places).png().toFile(file);
  return plan.faults;
}

function nameOf({ path }: PictureRecipe): { image: Buffer; width: number } {
  const name = frameName(path);
  const width = name.length * 9;
  const text = `<text y="14" font-size="14" font-family="sans-serif" fill="#fff">${name}</text>`;
  return {
    image: Buffer.from(
      `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${LINE}">${text}</svg>`,
    ),
    width,
  };
}
