import type { Borders, PictureRecipe, Recipes } from '../kit/build.ts';
import { emblem } from './draw/icon.ts';
import { at, barFill, circle, glow, gradient, outlined, path, rect } from './draw/shapes.ts';
import { sun } from './draw/signs.ts';
import { INK, type Tone, tones } from './style.ts';

/** The parts of the battle screen: cells, markers, the road, health bars. */

const CELL = 75;

function cell(name: string, svg: string): PictureRecipe {
  return { path: `Atlas/Battle/${name}`, width: CELL, height: CELL, svg };
}

/** The player's land that is still closed, chequered like a tablecloth. The city's floor shows through. */
function lawn(light: number): string {
  return [
    rect(0, 0, CELL, CELL, 0, `fill="#fff" opacity="${light}"`),
    rect(7, 7, CELL - 14, CELL - 14, 12, `fill="${INK}" opacity=".1"`),
  ].join('');
}

/** A cell on which players can build. */
function slab(): string {
  return [
    rect(3, 4, 69, 69, 12, `fill="${INK}" opacity=".25"`),
    rect(3, 2, 69, 68, 12, 'fill="#e8d3a4"'),
    rect(3, 2, 69, 62, 12, 'fill="#fdf0cf"'),
    rect(9, 8, 57, 50, 8, 'fill="#f6e2b4"'),
  ].join('');
}

/** Wild land, on which nothing can be built yet. */
function wild(): string {
  const blades = 'M20 48 Q22 34 26 48 Q32 26 36 48 Q42 32 46 48 Q52 36 54 48 Z';
  return (
    rect(
      6,
      6,
      63,
      63,
      10,
      'fill="none" stroke="#ffffff" stroke-width="3" stroke-dasharray="9 8" opacity=".45"',
    ) + path(blades, 'fill="#3f8a45" opacity=".45"')
  );
}

/** Shows whether a piece can be placed here. It is almost opaque, since the red range of a tower covers it. */
function mark(color: string, sign = ''): string {
  return rect(4, 4, 67, 67, 11, `fill="${color}" fill-opacity=".88" stroke="#fff" stroke-width="5"`) + sign;
}

/** A piece of the enemies' path, which is repeated and moves. It is white because the code sets its colour. */
function step(): string {
  const arrow = 'M0 5 L8 16 L0 27 L7 27 L15 16 L7 5 Z';
  return [
    rect(0, 2, 16, 28, 0, 'fill="#fff" opacity=".25"'),
    path(arrow, `fill="${INK}" stroke="${INK}" stroke-width="3" opacity=".75"`),
    path(arrow, 'fill="#fff"'),
  ].join('');
}

/** Health bars. Bosses have several on top of each other; the last one is red. */
const bars = {
  hpBar0: tones.red,
  hpBar1: tones.orange,
  hpBar2: tones.gold,
  hpBar3: tones.green,
  hpBar4: tones.teal,
  hpBar5: tones.blue,
  hpBar6: tones.purple,
  hpBar7: tones.pink,
};

/** The health bar above a unit. Its dark outline is visible on any ground. */
function unitBar(tone: Tone): string {
  return [
    rect(0, 0, 60, 14, 4, `fill="${INK}"`),
    rect(3, 3, 54, 8, 2, `fill="${tone.base}"`),
    rect(3, 3, 54, 3, 2, `fill="${tone.shine}"`),
  ].join('');
}

/** Covers the bar and shows its full length. */
function unitBarFrame(): string {
  return rect(1.5, 1.5, 57, 11, 3, `fill="${INK}" fill-opacity=".16" stroke="${INK}" stroke-width="3"`);
}

function river(): string {
  const waves = Array.from({ length: 9 }, (_, i) =>
    path(
      `M${20 + i * 60} ${24 + (i % 3) * 20} q12 -8 24 0 t24 0`,
      'fill="none" stroke="#d6f5ff" stroke-width="5" stroke-linecap="round" opacity=".8"',
    ),
  );
  return [
    rect(0, 0, 560, 90, 0, 'fill="#2d84c8"'),
    rect(0, 6, 560, 78, 0, 'fill="#56b4ea"'),
    rect(0, 12, 560, 12, 0, 'fill="#8fd6f8"'),
    ...waves,
  ].join('');
}

function emblemOf(name: string, icon: string, tone: Tone): PictureRecipe {
  return {
    path: `Atlas/Battle/${name}`,
    width: 80,
    height: 80,
    svg: emblem(icon, tone, { x: 4, y: 4, size: 72 }),
  };
}

/** The holder of a pet's skill. */
function socket(): string {
  return [
    circle(62, 62, 60, `fill="${INK}"`),
    circle(62, 62, 55, `fill="${tones.gold.base}"`),
    circle(62, 60, 54, `fill="${tones.gold.light}"`),
    circle(62, 62, 48, `fill="${INK}"`),
    circle(62, 62, 45, `fill="${tones.night.base}"`),
  ].join('');
}

/** The light around a skill that is ready. */
function aureole(): string {
  return [
    `<defs>${glow('light', [
      [0.7, '#fff3a0', 0],
      [0.8, '#ffe067', 0.95],
      [1, '#ffb400', 0],
    ])}</defs>`,
    circle(78, 78, 78, 'fill="url(#light)"'),
  ].join('');
}

/** The plate with the number of the wave. */
function wave(): string {
  const form = 'M22 3 L98 3 L117 28 L98 53 L22 53 L3 28 Z';
  return [
    path(form, `fill="${tones.night.dark}" stroke="${INK}" stroke-width="6" stroke-linejoin="round"`),
    path(
      'M25 9 L95 9 L109 28 L95 47 L25 47 L11 28 Z',
      `fill="${tones.night.base}" stroke="${tones.gold.base}" stroke-width="3"`,
    ),
  ].join('');
}

/** The tray for the pieces that the player can place. */
function tray(): string {
  return [
    rect(0, 0, 90, 90, 24, `fill="${INK}"`),
    rect(4, 4, 82, 82, 20, 'fill="#8a5a36"'),
    rect(9, 9, 72, 72, 16, 'fill="#c99a63"'),
    rect(9, 14, 72, 67, 15, 'fill="#dcb37c"'),
  ].join('');
}

/** A band of light across the window, behind the result of a battle. */
function backdrop(): string {
  return [
    `<defs>${gradient('cloth', [
      [0, tones.orange.dark, 0],
      [0.2, tones.orange.dark, 0.75],
      [0.8, tones.red.dark, 0.75],
      [1, tones.red.dark, 0],
    ])}</defs>`,
    rect(0, 0, 60, 120, 0, 'fill="url(#cloth)"'),
  ].join('');
}

/** Marks a tower that blocks the monsters' only way, and is therefore attacked. */
function blocked(): string {
  const arrow = (x: number) => at(x, 46, 1.6, outlined('M2 5 L10 12 L2 19 Z', tones.red.light, 2.5));
  return [
    rect(0, 20, 420, 90, 22, `fill="${INK}" opacity=".25"`),
    emblem('death-skull', tones.parchment, { x: 14, y: 20, size: 90 }),
    ...[124, 158, 192].map(arrow),
    emblem('crossed-swords', tones.red, { x: 232, y: 26, size: 78 }),
    emblem('stone-tower', tones.blue, { x: 318, y: 16, size: 96 }),
  ].join('');
}

/** Highlights the cells that the tutorial mentions. */
function guideFrame(): string {
  return [
    rect(4, 4, 98, 98, 22, 'fill="none" stroke="#fff3a0" stroke-width="8" opacity=".45"'),
    rect(9, 9, 88, 88, 18, `fill="none" stroke="${INK}" stroke-width="10"`),
    rect(9, 9, 88, 88, 18, 'fill="none" stroke="#ffe067" stroke-width="5"'),
  ].join('');
}

export default {
  pictures: [
    cell('lawn0', lawn(0.16)),
    cell('lawn1', lawn(0.04)),
    cell('land', slab()),
    cell('wild', wild()),
    cell('select', mark('#00f070')),
    cell(
      'refuse',
      mark(
        '#c4102c',
        path('M24 24 L51 51 M51 24 L24 51', 'stroke="#fff" stroke-width="9" stroke-linecap="round"'),
      ),
    ),
    { path: 'Atlas/Battle/river', width: 560, height: 90, svg: river() },
    { path: 'Texture/Path/step', width: 16, height: 32, svg: step() },
    ...Object.entries(bars).map(([name, tone]) => ({
      path: `Atlas/Battle/${name}`,
      width: 40,
      height: 26,
      svg: barFill(tone, 40, 26, 8),
      borders: [14, 12, 14, 12] as Borders,
    })),
    // They are named after red and green, but the player's side is always green on this screen.
    ...Object.entries({ hongxuetiao: tones.green, lvxuetiao: tones.red }).map(([name, tone]) => ({
      path: `Atlas/Battle/${name}`,
      width: 60,
      height: 14,
      svg: unitBar(tone),
    })),
    { path: 'Atlas/Battle/unitBarFrame', width: 60, height: 14, svg: unitBarFrame() },
    emblemOf('skull', 'death-skull', tones.parchment),
    { path: 'Atlas/Battle/sun', width: 80, height: 80, svg: sun() },
    { path: 'Atlas/Battle/skill', width: 124, height: 124, svg: socket() },
    {
      path: 'Atlas/Battle/cooling',
      width: 124,
      height: 124,
      svg: circle(62, 62, 56, `fill="${INK}" opacity=".72"`),
    },
    { path: 'Atlas/Battle/aureole', width: 156, height: 156, svg: aureole() },
    { path: 'Atlas/Battle/wave', width: 120, height: 56, svg: wave(), borders: [44, 26, 44, 26] },
    { path: 'Atlas/Battle/tray', width: 90, height: 90, svg: tray(), borders: [30, 30, 30, 30] },
    { path: 'Atlas/Battle/banner', width: 60, height: 120, svg: backdrop(), borders: [4, 20, 4, 20] },
    { path: 'Atlas/Battle/blocked', width: 420, height: 130, svg: blocked() },
    { path: 'Atlas/Battle/guide', width: 106, height: 106, svg: guideFrame(), borders: [44, 44, 44, 44] },
  ],
} satisfies Recipes;
