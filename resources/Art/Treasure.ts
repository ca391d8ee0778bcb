import { readSheet } from '../../tools/tables/readSheet.ts';
import type { Recipes } from '../kit/build.ts';
import { skins } from './Card.ts';
import { fitted } from './draw/figure.ts';
import { emblem } from './draw/icon.ts';
import { chance } from './draw/nature.ts';
import { circle, glow } from './draw/shapes.ts';
import { INK, rankTone, tones } from './style.ts';

/** The king's weapons, star charts and skins, large, as their screens show them. */
const treasures = readSheet<{ kind: string; id: number; icon: string }>('battle/source/treasures');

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

/** A piece of night sky with the sign in it. The stars of the chart stand on it at the places in the table. */
function chart(icon: string, id: number): string {
  const next = chance(id);
  const stars = Array.from({ length: 70 }, () => {
    const angle = next() * Math.PI * 2;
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

export default {
  pictures: [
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
