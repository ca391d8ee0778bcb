import { INK, type Tone } from '../style.ts';
import { emblem } from './icon.ts';
import { circle, glow, gradient, outlined, path, rect } from './shapes.ts';

/** A coloured square that is brighter in the middle, as a background for other drawings. */
export function tile(tone: Tone, width: number, height = width, radius = width * 0.16): string {
  return [
    `<defs>${gradient('back', [
      [0, tone.light],
      [1, tone.dark],
    ])}${glow('shine', [
      [0, tone.shine, 0.95],
      [1, tone.light, 0],
    ])}</defs>`,
    rect(0, 0, width, height, radius, `fill="${INK}"`),
    rect(3, 3, width - 6, height - 6, radius - 3, `fill="${tone.shine}"`),
    rect(6, 6, width - 12, height - 12, radius - 6, 'fill="url(#back)"'),
    rect(6, 6, width - 12, height - 12, radius - 6, 'fill="url(#shine)"'),
  ].join('');
}

/** The same without the bright middle, as a background for icons. */
export function darkTile(tone: Tone, size: number): string {
  const radius = size * 0.2;
  return [
    `<defs>${gradient('back', [
      [0, tone.base],
      [1, tone.dark],
    ])}</defs>`,
    rect(0, 0, size, size, radius, `fill="${INK}"`),
    rect(3, 3, size - 6, size - 6, radius - 3, `fill="${tone.light}"`),
    rect(6, 7, size - 12, size - 13, radius - 6, 'fill="url(#back)"'),
  ].join('');
}

/** A drawing on a round coin. */
export function disc(tone: Tone, size: number, icon: string, iconTone: Tone): string {
  const half = size / 2;
  return [
    circle(half, half, half, `fill="${INK}"`),
    circle(half, half, half - 3, `fill="${tone.light}"`),
    circle(half, half + 1, half - 6, `fill="${tone.dark}"`),
    circle(half, half + 3, half - 8, `fill="${tone.base}"`),
    emblem(icon, iconTone, { x: size * 0.19, y: size * 0.17, size: size * 0.62, outline: size * 0.045 }),
  ].join('');
}

/** A puzzle piece in the lower corner, which marks shards. */
export function shardMark(size: number, tone: Tone): string {
  const piece = 'M4 12 H14 A6 6 0 1 1 24 12 H34 V22 A6 6 0 1 1 34 32 V42 H4 Z';
  return `<g transform="translate(${size * 0.02} ${size * 0.62}) scale(${size / 130})">${outlined(piece, tone.base, 5)}${path('M8 16 H16', `stroke="${tone.shine}" stroke-width="4" stroke-linecap="round"`)}</g>`;
}
