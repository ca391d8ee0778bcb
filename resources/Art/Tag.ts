import type { Borders, Recipes } from '../kit/build.ts';
import { slab } from './draw/shapes.ts';
import { disc } from './draw/tile.ts';
import { elements } from './elements.ts';
import { tones } from './style.ts';

/** The tags of heroes and monsters: round icons for elements, and plates for words. */
const plates = {
  tagGray: tones.gray,
  tagGreen: tones.green,
  tagBlue: tones.blue,
  tagPurple: tones.purple,
  tagOrange: tones.orange,
  tagRed: tones.red,
  tagGold: tones.gold,
  tagTeal: tones.teal,
  tagPink: tones.pink,
  tagWood: tones.wood,
};

export default {
  pictures: [
    ...elements.slice(1).map(({ name, icon, tone, sign }) => ({
      path: `Atlas/Tag/${name}`,
      width: 48,
      height: 48,
      svg: disc(tone, 48, icon, sign),
    })),
    ...Object.entries(plates).map(([name, tone]) => ({
      path: `Atlas/Tag/${name}`,
      width: 92,
      height: 34,
      svg: slab(tone, { width: 92, height: 34, radius: 12, outline: 3, lip: 3 }),
      borders: [16, 14, 16, 14] as Borders,
    })),
  ],
} satisfies Recipes;
