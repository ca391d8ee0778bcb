import type { Borders, PictureRecipe, Recipes } from '../kit/build.ts';
import { barFill, circle, outlined, path, rect } from './draw/shapes.ts';
import { INK, tones } from './style.ts';

/** What the battle screen lays over the ground: cells, marks, the road, health bars. */

const CELL = 75;

function cell(name: string, svg: string): PictureRecipe {
  return { path: `Atlas/Battle/${name}`, width: CELL, height: CELL, svg };
}

/** Land of one's own, chequered like a tablecloth; the country's colour shines through. */
function lawn(light: number): string {
  return [
    rect(0, 0, CELL, CELL, 0, `fill="#fff" opacity="${light}"`),
    rect(3, 3, CELL - 6, CELL - 6, 9, `fill="#fff" opacity="${light / 2}"`),
  ].join('');
}

/** A slab to build on. */
function slab(): string {
  return [
    rect(3, 4, 69, 69, 12, `fill="${INK}" opacity=".25"`),
    rect(3, 2, 69, 68, 12, 'fill="#e8d3a4"'),
    rect(3, 2, 69, 62, 12, 'fill="#fdf0cf"'),
    rect(9, 8, 57, 50, 8, 'fill="#f6e2b4"'),
  ].join('');
}

/** Land that is still wild: nothing can stand here yet. */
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

function frame(color: string, sign = ''): string {
  return (
    rect(3, 3, 69, 69, 11, `fill="${color}" fill-opacity=".35" stroke="${color}" stroke-width="5"`) + sign
  );
}

/** A piece of the dotted way that the enemies will take; it repeats and runs along. */
function step(color: string): string {
  return outlined('M2 5 L10 12 L2 19 Z', color, 2.5);
}

/** Health bars. A boss has several, one beneath the other; the last one is red. */
const bars = {
  hpBar0: tones.red,
  hpBar1: tones.orange,
  hpBar2: tones.gold,
  hpBar3: tones.green,
  hpBar4: tones.teal,
  hpBar5: tones.blue,
  hpBar6: tones.purple,
  hpBar7: tones.pink,
  hongxuetiao: tones.red,
  lvxuetiao: tones.green,
};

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

export default {
  pictures: [
    cell('lawn0', lawn(0.2)),
    cell('lawn1', lawn(0.08)),
    cell('land', slab()),
    cell('wild', wild()),
    cell('select', frame('#ffe067')),
    cell(
      'refuse',
      frame(
        '#ff4a3c',
        path('M24 24 L51 51 M51 24 L24 51', 'stroke="#fff" stroke-width="8" stroke-linecap="round"'),
      ),
    ),
    { path: 'Atlas/Battle/river', width: 560, height: 90, svg: river() },
    { path: 'Texture/Path/step', width: 16, height: 24, svg: step('#ffe067') },
    ...Object.entries(bars).map(([name, tone]) => ({
      path: `Atlas/Battle/${name}`,
      width: 40,
      height: 26,
      svg: barFill(tone, 40, 26, 8),
      borders: [14, 12, 14, 12] as Borders,
    })),
    {
      path: 'Atlas/Battle/round',
      width: 90,
      height: 90,
      svg:
        circle(45, 45, 45, `fill="${INK}" opacity=".6"`) +
        circle(45, 45, 39, `fill="none" stroke="${tones.gold.light}" stroke-width="4"`),
    },
  ],
} satisfies Recipes;
