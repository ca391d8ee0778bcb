import type { Recipes } from '../kit/build.ts';
import { heroes } from './Card.ts';
import { fitted } from './draw/figure.ts';
import { halves, outlined, path, slab } from './draw/shapes.ts';
import { tile } from './draw/tile.ts';
import { INK, rankTone, type Tone, tones } from './style.ts';

/** The soul cards offered between waves: a background for each quality, a ribbon for the name, and the hero. */
function plate(tone: Tone): string {
  return [
    `<defs>${halves('ribbon', tone)}</defs>`,
    outlined('M3 12 L26 12 L26 54 L3 54 L14 33 Z M197 12 L174 12 L174 54 L197 54 L186 33 Z', tone.dark, 4),
    outlined('M18 4 L182 4 L182 46 L18 46 Z', 'url(#ribbon)', 4),
    path('M24 10 L176 10', `stroke="${tone.shine}" stroke-width="3" stroke-linecap="round"`),
  ].join('');
}

export default {
  pictures: [
    // The first quality already has a colour of its own.
    ...[1, 2, 3, 4].flatMap(quality => {
      const tone = rankTone(quality + 1);
      return [
        { path: `Atlas/SoulCard/quality${quality}`, width: 200, height: 290, svg: tile(tone, 200, 290, 24) },
        { path: `Atlas/SoulCard/name${quality}`, width: 200, height: 58, svg: plate(tone) },
      ];
    }),
    ...[...heroes.map(({ model }) => model), 'Sunflower', 'King'].map(model => ({
      path: `Atlas/SoulCard/${model}`,
      width: 140,
      height: 140,
      svg: `<ellipse cx="70" cy="131" rx="50" ry="8" fill="${INK}" opacity=".3"/>${fitted(model, { x: 4, y: 2, width: 132, height: 130 })}`,
    })),
    {
      path: 'Atlas/SoulCard/video',
      width: 56,
      height: 44,
      svg:
        slab(tones.orange, { width: 56, height: 44, radius: 12, lip: 4 }) +
        path('M22 11 L38 20 L22 29 Z', 'fill="#fff" stroke="#fff" stroke-width="3" stroke-linejoin="round"'),
    },
  ],
} satisfies Recipes;
