import { INK, tones } from '../style.ts';
import { HEIGHT, WIDTH } from './backdrop.ts';
import { chance } from './nature.ts';
import { at, circle, glow, gradient, outlined, path, rect } from './shapes.ts';

/** Rows of stones, each slightly different. */
export function masonry(
  top: number,
  bottom: number,
  colors: readonly string[],
  joint: string,
  seed: number,
): string {
  const next = chance(seed);
  const rows: string[] = [rect(0, top, WIDTH, bottom - top, 0, `fill="${joint}"`)];
  for (let y = top, row = 0; y < bottom; y += 64, row++) {
    for (let x = row % 2 ? -70 : 0; x < WIDTH; ) {
      const width = 96 + Math.floor(next() * 5) * 14;
      rows.push(rect(x + 3, y + 3, width - 6, 58, 9, `fill="${colors[Math.floor(next() * colors.length)]}"`));
      x += width;
    }
  }
  return rows.join('');
}

/** A torch on the wall, with its light. */
export function torch(x: number, y: number): string {
  return at(
    x,
    y,
    1,
    [
      circle(0, -30, 190, 'fill="url(#fire)"'),
      outlined('M-9 0 L9 0 L5 74 L-5 74 Z', tones.wood.base, 5),
      outlined('M-17 -6 L17 -6 L12 14 L-12 14 Z', tones.stone.base, 5),
      outlined(
        'M0 -76 Q26 -44 18 -20 Q12 -4 0 -4 Q-14 -4 -18 -20 Q-22 -38 -8 -48 Q-6 -62 0 -76 Z',
        '#ff8a2a',
        5,
      ),
      path('M2 -52 Q14 -32 9 -18 Q5 -9 -1 -9 Q-9 -10 -10 -20 Q-10 -32 2 -52 Z', 'fill="#ffe067"'),
    ].join(''),
  );
}

/** The gradient for the light of `torch`, which the picture has to define. */
export const fire = glow('fire', [
  [0, '#ffb648', 0.55],
  [1, '#ffb648', 0],
]);

/** Shadows at the sides and towards the floor. */
export function dusk(color: string): string {
  return [
    `<defs>${gradient('dusk', [
      [0, color, 0.1],
      [0.45, color, 0.35],
      [1, color, 0.85],
    ])}${gradient(
      'sides',
      [
        [0, color, 0.6],
        [0.25, color, 0],
        [0.75, color, 0],
        [1, color, 0.6],
      ],
      [0, 0, 1, 0],
    )}</defs>`,
    rect(0, 0, WIDTH, HEIGHT, 0, 'fill="url(#dusk)"'),
    rect(0, 0, WIDTH, HEIGHT, 0, 'fill="url(#sides)"'),
  ].join('');
}

/** The width of a stripe, and the radius of its end. */
const STRIPE = 90;
const ROUND = STRIPE / 2;

/** A part of the store's awning, with the given stripes and length. */
export function awning(first: number, end: number, depth: number): string {
  const straight = depth - ROUND;
  return Array.from({ length: end - first }, (_, index) => {
    const x = (first + index) * STRIPE;
    const color = (first + index) % 2 ? '#fff3d6' : tones.red.base;
    return outlined(
      `M${x} -10 H${x + STRIPE} V${straight} A${ROUND} ${ROUND} 0 0 1 ${x} ${straight} Z`,
      color,
      6,
    );
  }).join('');
}

/** A shelf of any length, with its shadow on the wall. */
export function shelf(length: number): string {
  const { base, light, shine } = tones.wood;
  return [
    rect(0, 20, length, 28, 0, `fill="${INK}" opacity=".22"`),
    rect(0, 0, length, 34, 0, `fill="${INK}"`),
    rect(0, 4, length, 26, 0, `fill="${base}"`),
    rect(0, 4, length, 12, 0, `fill="${light}"`),
    rect(0, 4, length, 3, 0, `fill="${shine}"`),
  ].join('');
}
