import { readSheet } from '../../tools/tables/readSheet.ts';
import type { PictureRecipe, Recipes } from '../kit/build.ts';
import { figure, fitted } from './draw/figure.ts';
import { at, circle, glow, halves, outlined, path, rect, slab } from './draw/shapes.ts';
import { tile } from './draw/tile.ts';
import { INK, rankTone, type Tone, tones } from './style.ts';

/** Heads and portraits of everybody who is shown on a card. They are drawn from the models. */

interface Card {
  model: string;
  quality: number;
}

export const heroes = readSheet<Card>('battle/source/cards');
export const pets = readSheet<{ model: string }>('battle/source/pets').map(({ model }) => model);
export const skins = readSheet<{ model: string }>('battle/source/skins').map(({ model }) => model);

function face(path: string, model: string, tone: Tone): PictureRecipe {
  const svg = [
    tile(tone, 112),
    `<clipPath id="edge">${rect(6, -10, 100, 116, 14, '')}</clipPath>`,
    `<g clip-path="url(#edge)">${fitted(model, { x: -4, y: 9, width: 120, height: 97, share: isTall(model) ? 0.78 : 1 })}</g>`,
  ];
  return { path, width: 112, height: 112, svg: svg.join('') };
}

function isTall(model: string): boolean {
  const { width, height } = figure(model);
  return height > width * 1.25;
}

/** A whole figure in front of a burst of light, for screens with one large card. */
function portrait(model: string): PictureRecipe {
  const svg = [
    `<defs>${glow('light', [
      [0, '#fffbe0', 0.9],
      [0.5, '#ffe9a0', 0.45],
      [1, '#ffe08a', 0],
    ])}</defs>`,
    circle(170, 180, 170, 'fill="url(#light)"'),
    '<ellipse cx="170" cy="350" rx="120" ry="20" fill="#150d26" opacity=".35"/>',
    fitted(model, { x: 24, y: 10, width: 292, height: 344 }),
  ];
  return { path: `Texture/Poss/${model}`, width: 340, height: 380, scale: 1.5, svg: svg.join('') };
}

/** The same on a pedestal, for rivals in the arena. */
function rival(model: string): PictureRecipe {
  const svg = [
    '<ellipse cx="90" cy="194" rx="80" ry="18" fill="#150d26" opacity=".4"/>',
    outlined('M14 176 A76 18 0 0 1 166 176 V190 A76 18 0 0 1 14 190 Z', tones.stone.dark, 4),
    `<ellipse cx="90" cy="176" rx="76" ry="17" fill="${tones.stone.light}" stroke="${INK}" stroke-width="4"/>`,
    fitted(model, { x: 8, y: 4, width: 164, height: 178 }),
  ];
  return { path: `Texture/Arena/${model}`, width: 180, height: 216, scale: 1.5, svg: svg.join('') };
}

/** The cells that a card covers on the board, as rows from the top. */
const footprints = {
  mark_1ge: ['1'],
  mark_2hge: ['11'],
  mark_2sge: ['1', '1'],
  mark_3yge: ['11', '01'],
  mark_3zge: ['10', '11'],
  mark_3tge: ['01', '11'],
  mark_3bge: ['11', '10'],
  mark_4ge: ['11', '11'],
  mark_5ge: ['010', '111', '010'],
};

function footprint(rows: string[]): string {
  const count = Math.max(rows.length, rows[0].length);
  const cell = count === 3 ? 11 : 15;
  const left = 20 - (rows[0].length * cell) / 2;
  const top = 20 - (rows.length * cell) / 2;
  const cells = rows.flatMap((row, y) =>
    [...row].map((covered, x) =>
      covered === '1'
        ? rect(
            left + x * cell,
            top + y * cell,
            cell,
            cell,
            3,
            `fill="${tones.gold.light}" stroke="${INK}" stroke-width="3"`,
          )
        : '',
    ),
  );
  return rect(1, 1, 38, 38, 10, 'fill="#1c1233" opacity=".6"') + cells.join('');
}

/** A slanted plate for the name of a quality. */
function rankPlate(tone: Tone): string {
  return [
    `<defs>${halves('plate', tone)}</defs>`,
    outlined('M18 2 L118 2 L104 42 L4 42 Z', 'url(#plate)', 4),
    path('M22 7 L110 7', `stroke="${tone.shine}" stroke-width="3" stroke-linecap="round"`),
  ].join('');
}

/** The bonus for several heroes of one element. */
function bond(count: number): string {
  const star = 'M0 -13 L4 -4 L13 -3 L6 4 L8 13 L0 8 L-8 13 L-6 4 L-13 -3 L-4 -4 Z';
  const stars = Array.from({ length: count }, (_, i) => {
    const x = 32 + (i - (count - 1) / 2) * Math.min(17, 44 / count);
    const y = 30 - (i % 2) * (count === 2 ? 0 : 6);
    return at(x, y, 1, outlined(star, tones.gold.light, 4));
  });
  return (
    slab([tones.green, tones.blue, tones.purple, tones.red][count - 1], {
      width: 64,
      height: 64,
      radius: 32,
      lip: 4,
    }) + stars.join('')
  );
}

export default {
  pictures: [
    ...heroes.map(({ model, quality }) => face(`Atlas/Cards/${model}`, model, rankTone(quality))),
    ...pets.map(model => face(`Atlas/Cards/${model}`, model, tones.teal)),
    // As they look in battle.
    ...pets.map(model => face(`Atlas/Cards/${model}1`, model, tones.gold)),
    face('Atlas/Cards/Sunflower', 'Sunflower', tones.green),
    face('Atlas/Cards/国王', 'King', tones.gold),
    ...Object.entries(footprints).map(([name, rows]) => ({
      path: `Atlas/Cards/${name}`,
      width: 40,
      height: 40,
      svg: footprint(rows),
    })),
    ...[1, 2, 3, 4, 5, 6].map(rank => ({
      path: `Atlas/Cards/xian${rank}`,
      width: 122,
      height: 44,
      svg: rankPlate(rankTone(rank)),
    })),
    ...[1, 2, 3].map(count => ({
      path: `Atlas/Cards/star${count}`,
      width: 64,
      height: 64,
      svg: bond(count),
    })),
    ...heroes.flatMap(({ model }) => [portrait(model), rival(model)]),
  ],
} satisfies Recipes;
