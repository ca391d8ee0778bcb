/*
 * Makes the small square pictures that stand within texts. Most come from the table of icons and
 * tones, whose keys become the picture names; the sun has a drawing of its own.
 */
import type { Recipes } from '../kit/build.ts';
import { emblem } from './draw/icon.ts';
import { at } from './draw/shapes.ts';
import { sun } from './draw/signs.ts';
import { type ToneName, tones } from './style.ts';

/** Pictures within texts, by the names used there. */
const pictures: Record<string, [icon: string, tone: ToneName]> = {
  diamond: ['cut-diamond', 'blue'],
  gold: ['two-coins', 'gold'],
  recruit1: ['scroll-unfurled', 'blue'],
  recruit2: ['scroll-unfurled', 'gold'],
  bossbox: ['mimic-chest', 'orange'],
  flag1: ['flat-star', 'gold'],
};

const SIZE = 34;

function inline(name: string, svg: string) {
  return { path: `Atlas/Inline/${name}`, width: SIZE, height: SIZE, svg };
}

/**
 * The sun is scaled by 34 / 80 = 0.425 to match the size of the icons, so a change of SIZE affects
 * it as well.
 */
export default {
  pictures: [
    ...Object.entries(pictures).map(([name, [icon, tone]]) =>
      inline(name, emblem(icon, tones[tone], { size: SIZE, outline: 2.5 })),
    ),
    inline('sun', at(0, 0, SIZE / 80, sun())),
  ],
} satisfies Recipes;
