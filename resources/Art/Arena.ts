import type { Borders, Recipes } from '../kit/build.ts';
import { emblem } from './draw/icon.ts';
import { lettering } from './draw/lettering.ts';
import { circle, gradient, outlined, path, rect } from './draw/shapes.ts';
import { INK, rankTone, type Tone, tones } from './style.ts';

/** The arena's grades, medals and rows of rankings. */
const stages = ['broom', 'sword-hilt', 'checked-shield', 'lion', 'jewel-crown', 'castle'];

function coat(index: number): string {
  const tone = [tones.wood, tones.green, tones.stone, tones.blue, tones.gold, tones.purple][index];
  const shield = 'M50 6 Q72 18 94 14 Q98 70 50 104 Q2 70 6 14 Q28 18 50 6 Z';
  const inner = 'M50 17 Q70 26 85 24 Q86 64 50 91 Q14 64 15 24 Q30 26 50 17 Z';
  const wings = 'M8 30 Q-16 24 -22 4 Q-26 44 2 66 Z M92 30 Q116 24 122 4 Q126 44 98 66 Z';
  return [
    `<defs>${gradient('field', [
      [0, tone.light],
      [0.5, tone.base],
      [1, tone.dark],
    ])}</defs><g transform="translate(24 4)">`,
    index > 2 ? outlined(wings, tones.gold.light, 5) : '',
    outlined(shield, index > 2 ? tones.gold.base : tones.stone.light, 6),
    outlined(inner, 'url(#field)', 3),
    emblem(stages[index], tones.parchment, { x: 25, y: 26, size: 50, outline: 3.5 }),
    '</g>',
  ].join('');
}

const metals: Tone[] = [tones.gold, tones.stone, tones.orange];

function medal(place: number): string {
  const tone = metals[place - 1];
  const number = lettering(String(place), 32, 'display');
  return [
    outlined('M14 2 L30 34 L40 28 L28 2 Z', tones.red.base, 4),
    outlined('M54 2 L38 34 L28 28 L40 2 Z', tones.blue.base, 4),
    circle(34, 46, 25, `fill="${INK}"`),
    circle(34, 46, 21.5, `fill="${tone.base}"`),
    circle(34, 45, 16, `fill="${tone.light}"`),
    path(
      number.d,
      `transform="translate(${34 - number.width / 2} 57)" fill="#fff" stroke="${INK}" stroke-width="6" paint-order="stroke" stroke-linejoin="round" stroke-linecap="round"`,
    ),
  ].join('');
}

/** A row of a ranking list. */
export function rankRow(tone: Tone): string {
  return [
    `<defs>${gradient('row', [
      [0, tone.shine],
      [1, tone.light],
    ])}</defs>`,
    rect(0, 0, 96, 96, 18, `fill="${INK}"`),
    rect(3, 3, 90, 90, 15, `fill="${tone.dark}"`),
    rect(3, 3, 90, 85, 15, 'fill="url(#row)"'),
  ].join('');
}

/** The podium of the best players: two slabs with a block between them. */
function plinth(tone: Tone): string {
  return [
    rect(10, 16, 76, 70, 2, `fill="${tone.base}" stroke="${INK}" stroke-width="5"`),
    rect(13, 28, 10, 46, 0, `fill="${tone.light}"`),
    rect(13, 28, 70, 7, 0, `fill="${tone.dark}" opacity=".6"`),
    rect(3, 3, 90, 25, 7, `fill="${tone.light}" stroke="${INK}" stroke-width="5"`),
    rect(8, 6, 80, 6, 3, `fill="${tone.shine}"`),
    rect(3, 74, 90, 19, 6, `fill="${tone.dark}" stroke="${INK}" stroke-width="5"`),
  ].join('');
}

const borders: Borders = [24, 24, 24, 24];

export default {
  pictures: [
    ...stages.map((_, i) => ({ path: `Atlas/Arena/stage${i + 1}`, width: 148, height: 114, svg: coat(i) })),
    ...[...metals, tones.night].map((tone, i) => ({
      path: `Atlas/Arena/plinth${i + 1}`,
      width: 96,
      height: 96,
      svg: plinth(tone),
      borders: [26, 38, 26, 26] satisfies Borders,
    })),
    ...[1, 2, 3].flatMap(place => [
      { path: `Atlas/Arena/rank${place}`, width: 68, height: 74, svg: medal(place) },
      {
        path: `Atlas/Arena/rankaward${place}`,
        width: 96,
        height: 96,
        svg: rankRow(metals[place - 1]),
        borders,
      },
    ]),
    { path: 'Atlas/Arena/rankawardother', width: 96, height: 96, svg: rankRow(tones.parchment), borders },
    ...[1, 2, 3, 4, 5, 6].map(rank => ({
      path: `Atlas/General/quality${rank}`,
      width: 96,
      height: 40,
      svg:
        outlined('M14 2 L94 2 L82 38 L2 38 Z', rankTone(rank).base, 4) +
        path('M18 7 L88 7', `stroke="${rankTone(rank).shine}" stroke-width="3"`),
    })),
  ],
} satisfies Recipes;
