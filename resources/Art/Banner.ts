import type { Recipes } from '../kit/build.ts';
import { emblem } from './draw/icon.ts';
import { glow, gradient, mirrored, outlined, path } from './draw/shapes.ts';
import { banners } from './occasions.ts';
import type { Tone } from './style.ts';

/** Ribbons for special moments. The kit's `<Banner>` adds the words. */

const WIDTH = 600;
const HEIGHT = 250;

function banner(letters: Tone, ribbon: Tone, crest: string): string {
  const tail = outlined('M6 128 L120 118 L120 214 L6 220 L36 174 Z', ribbon.dark, 6);
  return [
    `<defs>${gradient('cloth', [
      [0, ribbon.light],
      [0.5, ribbon.base],
      [1, ribbon.dark],
    ])}${glow('light', [
      [0, letters.shine, 0.8],
      [1, letters.shine, 0],
    ])}</defs>`,
    '<ellipse cx="300" cy="120" rx="290" ry="118" fill="url(#light)"/>',
    tail,
    mirrored(WIDTH, tail),
    emblem(crest, letters, { x: 235, y: 0, size: 130, outline: 7 }),
    outlined('M70 104 Q300 74 530 104 L530 196 Q300 166 70 196 Z', 'url(#cloth)', 6),
    path(
      'M78 113 Q300 84 522 113',
      `fill="none" stroke="${ribbon.shine}" stroke-width="4" stroke-linecap="round" opacity=".8"`,
    ),
  ].join('');
}

export default {
  pictures: Object.entries(banners).map(([name, { letters, ribbon, crest }]) => ({
    path: `Texture/Banner/${name}`,
    width: WIDTH,
    height: HEIGHT,
    scale: 1.5,
    svg: banner(letters, ribbon, crest),
  })),
} satisfies Recipes;
