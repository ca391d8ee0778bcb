import type { Recipes } from '../kit/build.ts';
import { circle, gradient, rect } from './draw/shapes.ts';
import { INK, type Tone, tones } from './style.ts';

/** The parts of a switch. */

const WIDTH = 172;
const HEIGHT = 60;

/** A groove with a bright lower edge. */
function groove({ dark, base, light }: Tone): string {
  const r = HEIGHT / 2;
  return [
    `<defs>${gradient('groove', [
      [0, dark],
      [0.35, base],
      [1, light],
    ])}</defs>`,
    rect(0, 0, WIDTH, HEIGHT, r, `fill="${INK}"`),
    rect(4, 4, WIDTH - 8, HEIGHT - 8, r - 4, 'fill="url(#groove)"'),
  ].join('');
}

function knob(): string {
  const { dark, base, light, shine } = tones.gold;
  return [
    `<defs>${gradient('knob', [
      [0, shine],
      [0.5, light],
      [1, base],
    ])}</defs>`,
    circle(34, 34, 34, `fill="${INK}"`),
    circle(34, 34, 30, `fill="${dark}"`),
    circle(34, 32, 28, 'fill="url(#knob)"'),
    circle(34, 32, 15, `fill="none" stroke="${base}" stroke-width="4"`),
  ].join('');
}

/** The frame of the selected head. */
function chosen(): string {
  return [
    circle(58, 58, 53, `fill="none" stroke="${INK}" stroke-width="10"`),
    circle(58, 58, 53, `fill="none" stroke="${tones.green.light}" stroke-width="5"`),
  ].join('');
}

export default {
  pictures: [
    { path: 'Atlas/Setting/chosen', width: 116, height: 116, svg: chosen() },
    { path: 'Atlas/Setting/on', width: WIDTH, height: HEIGHT, svg: groove(tones.green) },
    { path: 'Atlas/Setting/off', width: WIDTH, height: HEIGHT, svg: groove(tones.night) },
    { path: 'Atlas/Setting/knob', width: 68, height: 68, svg: knob() },
  ],
} satisfies Recipes;
