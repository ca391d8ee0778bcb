import type { Recipes } from '../kit/build.ts';
import { emblem } from './draw/icon.ts';
import { lettering } from './draw/lettering.ts';
import { glow, gradient, mirrored, outlined, path } from './draw/shapes.ts';
import { INK, type Tone, tones } from './style.ts';

/** Large words for great moments, in metal before a ribbon. */
const words: Record<string, [text: string, letters: Tone, ribbon: Tone, crest: string]> = {
  win: ['胜利', tones.gold, tones.red, 'laurel-crown'],
  lose: ['失败', tones.stone, tones.night, 'broken-shield'],
  upgrade: ['升级成功', tones.gold, tones.purple, 'upgrade'],
  gain: ['恭喜获得', tones.gold, tones.blue, 'open-treasure-chest'],
};

const WIDTH = 600;
const HEIGHT = 250;

function banner(text: string, letters: Tone, ribbon: Tone, crest: string): string {
  const size = text.length > 2 ? 88 : 124;
  const { d, width } = lettering(text, size, 'heavy', 6);
  const word = (attributes: string, dy = 0) =>
    path(
      d,
      `transform="translate(${(WIDTH - width) / 2} ${188 + dy - (124 - size) * 0.35})" stroke-linejoin="round" stroke-linecap="round" ${attributes}`,
    );
  const tail = outlined('M6 128 L120 118 L120 214 L6 220 L36 174 Z', ribbon.dark, 6);
  return [
    `<defs>${gradient('metal', [
      [0, letters.shine],
      [0.48, letters.light],
      [0.52, letters.base],
      [1, letters.dark],
    ])}${gradient('cloth', [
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
    word(`fill="${INK}" stroke="${INK}" stroke-width="22"`, 7),
    word(`fill="${INK}" stroke="${INK}" stroke-width="16"`),
    word('fill="url(#metal)"'),
  ].join('');
}

export default {
  pictures: Object.entries(words).map(([name, look]) => ({
    path: `Texture/Banner/${name}`,
    width: WIDTH,
    height: HEIGHT,
    scale: 1.5,
    svg: banner(...look),
  })),
} satisfies Recipes;
