import type { Recipes } from '../kit/build.ts';
import { glow, gradient, outlined, rect } from './draw/shapes.ts';
import { INK, tones } from './style.ts';

/** The bar of the five main tabs at the bottom of the window. */

function bar(): string {
  return [
    `<defs>${gradient('bar', [
      [0, '#3d4f9a'],
      [1, '#252a63'],
    ])}</defs>`,
    rect(0, 0, 96, 200, 22, `fill="${INK}"`),
    rect(3, 4, 90, 200, 19, 'fill="url(#bar)"'),
    rect(8, 8, 80, 4, 2, 'fill="#8fa6ee" opacity=".8"'),
  ].join('');
}

/** The lit ground beneath the chosen tab. */
function chosen(): string {
  return [
    `<defs>${gradient('lit', [
      [0, '#7fa8ff'],
      [1, '#3f63d0'],
    ])}${glow('lamp', [
      [0, '#ffffff', 0.75],
      [1, '#ffffff', 0],
    ])}</defs>`,
    rect(0, 0, 180, 200, 20, `fill="${INK}"`),
    rect(4, 4, 172, 200, 16, `fill="${tones.gold.light}"`),
    rect(9, 9, 162, 200, 12, 'fill="url(#lit)"'),
    '<ellipse cx="90" cy="70" rx="80" ry="64" fill="url(#lamp)"/>',
  ].join('');
}

/** A small flag that waves the player over. */
function callout(): string {
  return outlined(
    'M10 4 L90 4 Q97 4 97 11 L97 35 Q97 42 90 42 L59 42 L50 54 L41 42 L10 42 Q3 42 3 35 L3 11 Q3 4 10 4 Z',
    tones.red.base,
    4,
  );
}

export default {
  pictures: [
    { path: 'Atlas/Main/bar', width: 96, height: 150, svg: bar(), borders: [26, 26, 26, 4] },
    { path: 'Atlas/Main/chosen', width: 180, height: 150, svg: chosen(), borders: [24, 24, 24, 4] },
    { path: 'Atlas/Main/callout', width: 100, height: 58, svg: callout() },
  ],
} satisfies Recipes;
