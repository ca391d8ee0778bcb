/*
 * Draws small signs and currency symbols as strings of SVG elements without an enclosing svg tag,
 * so a caller can place them in a larger picture. Later elements cover earlier ones, so the order
 * of the parts matters in every function. The coordinates suit a square of 64, except for the red
 * dot, which fills 34, and the sun, which fills 80.
 */
import { INK, type Tone, tones } from '../style.ts';
import { at, circle, outlined, path, rect, slab } from './shapes.ts';

export function reddot(): string {
  // Both red discs start at y 3.5, but the dark one ends at 30.5 and the bright one at 28.5, which
  // leaves a shaded edge of 2 at the bottom only.
  return [
    circle(17, 17, 17, 'fill="#fff"'),
    circle(17, 17, 13.5, `fill="${tones.red.dark}"`),
    circle(17, 16, 12.5, `fill="${tones.red.base}"`),
    `<ellipse cx="17" cy="11" rx="7" ry="4" fill="#fff" opacity=".55"/>`,
  ].join('');
}

export function tick(): string {
  const d = 'M13 34 L27 47 L52 17';
  // The same line is drawn 19 and then 11 wide, so 4 of ink remain on either side.
  return (
    path(d, `fill="none" stroke="${INK}" stroke-width="19" stroke-linecap="round" stroke-linejoin="round"`) +
    path(
      d,
      `fill="none" stroke="${tones.green.base}" stroke-width="11" stroke-linecap="round" stroke-linejoin="round"`,
    ) +
    path(
      'M14 32 L27 44 L50 16',
      `fill="none" stroke="${tones.green.shine}" stroke-width="3" stroke-linecap="round" stroke-linejoin="round"`,
    )
  );
}

export function star(tone: Tone, gleam: boolean): string {
  const points = 'M32 5 L40.5 22 L59 25 L45.5 38 L49 57 L32 48 L15 57 L18.5 38 L5 25 L23.5 22 Z';
  // The outline is centred on the edge, so the second path covers its inner half and keeps the
  // points of the star from looking thin. Without gleam the star stays flat.
  return [
    outlined(points, tone.base, 7),
    path(points, `fill="${tone.base}" stroke="${tone.base}" stroke-width="1" stroke-linejoin="round"`),
    gleam ? path('M32 9 L39 24 L54 27 L32 36 L10 27 L25 24 Z', `fill="${tone.light}"`) : '',
    gleam ? circle(25, 24, 3, `fill="${tone.shine}"`) : '',
  ].join('');
}

/**
 * Points up at 0 and right at 90. It turns about the middle of the square, and its highlight turns
 * with it.
 */
export function arrow(turn: number, tone: Tone): string {
  const d = 'M32 10 L54 34 L42 34 L42 54 L22 54 L22 34 L10 34 Z';
  return `<g transform="rotate(${turn} 32 32)">${outlined(d, tone.base, 6)}${path('M32 15 L46 31 L37 31 L37 35 L27 35 L27 31 L18 31 Z', `fill="${tone.light}"`)}</g>`;
}

export function coin(): string {
  const gold = tones.gold;
  return [
    circle(32, 33, 29, `fill="${INK}"`),
    circle(32, 34, 25.5, `fill="${gold.dark}"`),
    circle(32, 31, 25.5, `fill="${gold.base}"`),
    circle(32, 31, 19, `fill="${gold.dark}"`),
    circle(32, 32.5, 18, `fill="${gold.light}"`),
    path(
      'M20 25 L26 31 L32 21 L38 31 L44 25 L41 41 L23 41 Z',
      `fill="${gold.dark}" stroke="${gold.dark}" stroke-width="3" stroke-linejoin="round"`,
    ),
    path(
      'M15 22 A22 22 0 0 1 30 10',
      `fill="none" stroke="${gold.shine}" stroke-width="4" stroke-linecap="round"`,
    ),
  ].join('');
}

export function diamond(): string {
  const blue = tones.blue;
  // The facets meet at the points 24 27 and 40 27, each used by four of them, so moving one point
  // means changing all four paths.
  return [
    outlined('M18 10 L46 10 L60 27 L32 58 L4 27 Z', blue.base, 7),
    path('M18 11 L24 27 L5 27 Z', `fill="${blue.light}"`),
    path('M18 11 L46 11 L40 27 L24 27 Z', `fill="${blue.shine}"`),
    path('M46 11 L59 27 L40 27 Z', `fill="${blue.light}"`),
    path('M5 27 L24 27 L32 57 Z', `fill="${blue.base}"`),
    path('M24 27 L40 27 L32 57 Z', `fill="${blue.light}"`),
    path('M40 27 L59 27 L32 57 Z', `fill="${blue.dark}"`),
    circle(22, 18, 3, 'fill="#fff"'),
  ].join('');
}

export function stamina(): string {
  const bolt = 'M38 4 L12 36 L28 36 L22 60 L52 25 L35 25 Z';
  return [
    outlined(bolt, tones.green.base, 8),
    path(bolt, `fill="${tones.green.base}"`),
    path('M36 10 L18 33 L30 33 L33 27 L33 22 Z', `fill="${tones.green.shine}"`),
  ].join('');
}

export function padlock(open: boolean): string {
  // The closed bow ends at y 32, behind the plate that starts at y 26 and is drawn later. The open
  // one ends at y 15, clear of the plate.
  const bow = open ? 'M20 30 L20 18 Q20 5 32 5 Q43 5 45 15' : 'M19 32 L19 20 Q19 6 32 6 Q45 6 45 20 L45 32';
  return [
    path(bow, `fill="none" stroke="${INK}" stroke-width="14" stroke-linecap="round"`),
    path(bow, `fill="none" stroke="${tones.stone.light}" stroke-width="6" stroke-linecap="round"`),
    slab(tones.gold, { x: 8, y: 26, width: 48, height: 36, radius: 10, lip: 4 }),
    circle(32, 40, 5, `fill="${INK}"`),
    rect(29.5, 41, 5, 10, 2, `fill="${INK}"`),
  ].join('');
}

/** Sunlight, which pays for summoning heroes. */
export function sun(): string {
  const rays = Array.from({ length: 10 }, (_, i) =>
    at(
      40,
      40,
      1,
      path(
        'M-6 -25 L0 -38 L6 -25 Z',
        `fill="${tones.orange.base}" stroke="${INK}" stroke-width="4" stroke-linejoin="round"`,
      ),
      i * 36,
    ),
  );
  // The rays come first so that the ink disc hides their inner ends.
  return [
    ...rays,
    circle(40, 40, 25, `fill="${INK}"`),
    circle(40, 40, 21, `fill="${tones.gold.base}"`),
    circle(40, 38, 18, `fill="${tones.gold.light}"`),
    '<ellipse cx="34" cy="30" rx="8" ry="5" fill="#fffbe0"/>',
  ].join('');
}
