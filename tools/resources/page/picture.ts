import sharp from 'sharp';
import type { PictureRecipe } from '../../../resources/kit/build.ts';
import { draw } from '../atlas.ts';

/** Pixels for each design pixel. The picture is only shown for a moment, and must load fast. */
const SCALE = 0.5;
/** The distance between the middle of the game's name and that of the realm. */
const NAME_HEIGHT = 430;

/** The realm with the game's name, as on the loading screen, as a data URL. */
export async function firstPicture(realm: PictureRecipe, name: PictureRecipe): Promise<string> {
  const [ground, logo] = await Promise.all([realm, name].map(recipe => draw({ ...recipe, scale: SCALE })));
  const raw = ({ width, height }: { width: number; height: number }) =>
    ({ width, height, channels: 4 }) as const;
  const left = Math.round((ground.width - logo.width) / 2);
  const top = Math.round((ground.height - logo.height) / 2 - NAME_HEIGHT * SCALE);
  const image = sharp(ground.pixels, { raw: raw(ground) }).composite([
    { input: Buffer.from(logo.pixels), raw: raw(logo), left, top },
  ]);
  const bytes = await image.webp({ quality: 50, effort: 6 }).toBuffer();
  return `data:image/webp;base64,${bytes.toString('base64')}`;
}
