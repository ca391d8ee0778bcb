/*
 * Draws pictures as SVG text while the module loads and exports them as a list with a path and a
 * size for each. The rows of the treasures sheet choose the drawing: the kind `weapon` gives an
 * emblem on a glow, and any other kind gives a chart in an oval sky. The star and the night sky
 * take no data, and the skins are models fitted into a box. Star positions come from seeded
 * generators, so the order of the `next()` calls is part of a picture.
 */
import { readSheet } from '../../tools/tables/readSheet.ts';
import type { Recipes } from '../kit/build.ts';
import { skins } from './Card.ts';
import { fitted } from './draw/figure.ts';
import { emblem } from './draw/icon.ts';
import { chance } from './draw/nature.ts';
import { circle, glow, gradient, path, rect } from './draw/shapes.ts';
import { INK, rankTone, tones } from './style.ts';

/** Large pictures of the king's weapons, star charts and skins, for their screens. */
const treasures = readSheet<{ kind: string; id: number; icon: string }>('battle/source/treasures');

/**
 * The emblem leaves 35 free on each side of the 300 square (35 + 230 + 35), where only the glow
 * shows.
 */
function weapon(icon: string, id: number): string {
  const tone = rankTone(id);
  return [
    `<defs>${glow('light', [
      [0, tone.shine, 0.95],
      [0.6, tone.light, 0.35],
      [1, tone.light, 0],
    ])}</defs>`,
    circle(150, 150, 150, 'fill="url(#light)"'),
    emblem(icon, tone, { x: 35, y: 35, size: 230, outline: 9 }),
  ].join('');
}

/** The sign of a star chart in the night sky. Its stars are placed on top, at the positions in the table. */
function chart(icon: string, id: number): string {
  const next = chance(id);
  const stars = Array.from({ length: 70 }, () => {
    const angle = next() * Math.PI * 2;
    // The square root spreads the stars evenly; without it they would crowd in the middle. A draw
    // of 0.25 gives 0.5, so a quarter of the stars lie within half the radius, which is a quarter
    // of the area.
    const distance = Math.sqrt(next());
    const x = 200 + Math.cos(angle) * distance * 176;
    return circle(
      x,
      160 + Math.sin(angle) * distance * 138,
      0.8 + next() * 1.8,
      `fill="#fff" opacity="${(0.3 + next() * 0.7).toFixed(2)}"`,
    );
  });
  const faint = { dark: '#54459c', base: '#6a5ab6', light: '#7a6ac6', shine: '#8f80d6' };
  // Each oval covers the middle of the one before, which leaves rings around the sky: dark 5 wide,
  // gold 7 and dark 4.
  return [
    `<defs>${glow('night', [
      [0, '#54459c'],
      [0.7, '#35297a'],
      [1, '#211850'],
    ])}</defs>`,
    `<ellipse cx="200" cy="160" rx="198" ry="158" fill="${INK}"/>`,
    `<ellipse cx="200" cy="160" rx="193" ry="153" fill="${tones.gold.base}"/>`,
    `<ellipse cx="200" cy="160" rx="186" ry="146" fill="${INK}"/>`,
    '<ellipse cx="200" cy="160" rx="182" ry="142" fill="url(#night)"/>',
    `<g opacity=".75">${emblem(icon, faint, { x: 85, y: 45, size: 230, outline: 1 })}</g>`,
    ...stars,
  ].join('');
}

function star(): string {
  const rays = 'M32 2 L38 26 L62 32 L38 38 L32 62 L26 38 L2 32 L26 26 Z';
  return [
    `<defs>${glow('shine', [
      [0, '#fff6c4', 0.95],
      [0.45, tones.gold.light, 0.5],
      [1, tones.gold.light, 0],
    ])}</defs>`,
    circle(32, 32, 32, 'fill="url(#shine)"'),
    path(rays, `fill="${tones.gold.light}" stroke="${INK}" stroke-width="3" stroke-linejoin="round"`),
    circle(32, 32, 7, 'fill="#fffbe6"'),
  ].join('');
}

const SKY = { width: 720, height: 1680 };

/** The night sky over the hills, behind the star charts. */
function night(): string {
  const next = chance(42);
  const stars = Array.from({ length: 190 }, () => {
    // The power moves stars upwards, away from the hills: a draw of 0.5 gives about 341 instead of
    // 450.
    const y = next() ** 1.4 * 900;
    const size = 0.8 + next() * 2.4;
    return circle(next() * SKY.width, y, size, `fill="#fff" opacity="${(0.25 + next() * 0.7).toFixed(2)}"`);
  });
  // `T` mirrors the previous control point, so a dip follows the crest: for y 820 and rise 120 the
  // first point lies at 700 and the next at 920. The ends at -10 and 740 and the floor at 1700
  // keep the outline's other sides out of the picture.
  const hill = (color: string, y: number, rise: number) =>
    path(
      `M-10 ${y} Q120 ${y - rise} 260 ${y - 10} T520 ${y - 16} T740 ${y - rise / 2} L740 1700 L-10 1700 Z`,
      `fill="${color}" stroke="${INK}" stroke-width="7"`,
    );
  return [
    `<defs>${gradient('dark', [
      [0, '#1a1547'],
      [0.3, '#3d2f8c'],
      [0.5, '#7c56b8'],
      [0.62, '#d08bc0'],
    ])}${glow('moon', [
      [0, '#fff4cf', 0.85],
      [0.3, '#ffe9b0', 0.3],
      [1, '#ffe9b0', 0],
    ])}</defs>`,
    rect(0, 0, SKY.width, SKY.height, 0, 'fill="url(#dark)"'),
    // The Milky Way.
    path('M-40 760 Q260 420 760 130 L760 330 Q330 560 -40 900 Z', 'fill="#cdb4ff" opacity=".12"'),
    ...stars,
    circle(590, 250, 190, 'fill="url(#moon)"'),
    circle(590, 250, 52, `fill="#fff1c4" stroke="${INK}" stroke-width="6"`),
    circle(574, 236, 10, 'fill="#ecd49a"'),
    circle(606, 264, 14, 'fill="#ecd49a"'),
    hill('#5b4596', 820, 120),
    hill('#3f3176', 960, 90),
    hill('#2a2158', 1120, 70),
  ].join('');
}

/**
 * `width` and `height` must match the coordinates in the drawing, such as a chart's centre at 200,
 * 160 in 400 by 320.
 */
export default {
  pictures: [
    { path: 'Atlas/City/star', width: 64, height: 64, scale: 1.5, svg: star() },
    { path: 'Texture/Background/night', ...SKY, scale: 1.25, svg: night() },
    ...treasures.map(({ kind, id, icon }) =>
      kind === 'weapon'
        ? { path: `Atlas/City/${icon}`, width: 300, height: 300, scale: 1.5, svg: weapon(icon, id) }
        : { path: `Atlas/City/${icon}`, width: 400, height: 320, scale: 1.5, svg: chart(icon, id) },
    ),
    ...skins.map(model => ({
      path: `Atlas/Skin/${model}`,
      width: 150,
      height: 180,
      svg: fitted(model, { x: 4, y: 4, width: 142, height: 172 }),
    })),
  ],
} satisfies Recipes;
