/*
 * Draws the round portraits under Atlas/Head for skins, heroes and monsters. The three lists are
 * joined into one, and head() draws each model within a golden ring on a coloured ground.
 */
import type { Recipes } from '../kit/build.ts';
import { heroes, skins } from './Card.ts';
import { figure, fitted } from './draw/figure.ts';
import { circle, glow } from './draw/shapes.ts';
import { INK, type ToneName, tones } from './style.ts';

/** The round heads that players can choose, named after the models. */
const monsters = [
  'SlimeGreen',
  'Goblin',
  'Wolf',
  'Ghost',
  'BoneLord',
  'Treant',
  'ClockworkSoldier',
  'Kraken',
];
/**
 * Used in turn along the joined list, so a new skin or hero shifts the colour of every head after
 * it.
 */
const grounds: ToneName[] = ['blue', 'orange', 'green', 'purple', 'teal', 'pink', 'gold', 'red'];

function head(model: string, index: number) {
  const tone = tones[grounds[index % grounds.length]];
  const { width, height } = figure(model);
  // The circles of 50, 47 and 44 leave two rings of 3, one dark and one golden. The figure is
  // clipped to the innermost circle. Its share is 0.68 if it is taller than 0.95 of its width,
  // otherwise 1: a figure of 100 by 90 gets 1.
  const svg = [
    `<defs>${glow('light', [
      [0, tone.shine],
      [1, tone.base],
    ])}<clipPath id="round">${circle(50, 50, 44, '')}</clipPath></defs>`,
    circle(50, 50, 50, `fill="${INK}"`),
    circle(50, 50, 47, `fill="${tones.gold.light}"`),
    circle(50, 50, 44, 'fill="url(#light)"'),
    `<g clip-path="url(#round)">${fitted(model, { x: -4, y: 12, width: 108, height: 84, share: height > width * 0.95 ? 0.68 : 1 })}</g>`,
  ];
  return { path: `Atlas/Head/${model}`, width: 100, height: 100, svg: svg.join('') };
}

export default {
  pictures: [...skins, ...heroes.map(({ model }) => model), ...monsters].map(head),
} satisfies Recipes;
