import { INK, type Tone } from '../style.ts';

/** Pieces of SVG from which the pictures are put together. Sizes are design pixels. */

export type Stop = [offset: number, color: string, opacity?: number];

/** A gradient from top to bottom, or along x1 y1 x2 y2. */
export function gradient(id: string, stops: Stop[], [x1, y1, x2, y2] = [0, 0, 0, 1]): string {
  return `<linearGradient id="${id}" x1="${x1}" y1="${y1}" x2="${x2}" y2="${y2}">${stopsOf(stops)}</linearGradient>`;
}

/** A gradient from a centre outwards. */
export function glow(id: string, stops: Stop[], [cx, cy, r] = [0.5, 0.5, 0.5]): string {
  return `<radialGradient id="${id}" cx="${cx}" cy="${cy}" r="${r}">${stopsOf(stops)}</radialGradient>`;
}

function stopsOf(stops: Stop[]): string {
  return stops
    .map(
      ([at, color, opacity = 1]) => `<stop offset="${at}" stop-color="${color}" stop-opacity="${opacity}"/>`,
    )
    .join('');
}

export function rect(x: number, y: number, width: number, height: number, r: number, rest: string): string {
  return `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${r}" ${rest}/>`;
}

export function circle(x: number, y: number, r: number, rest: string): string {
  return `<circle cx="${x}" cy="${y}" r="${r}" ${rest}/>`;
}

export function path(d: string, rest: string): string {
  return `<path d="${d}" ${rest}/>`;
}

export function at(x: number, y: number, scale: number, content: string, turn = 0): string {
  return `<g transform="translate(${x} ${y}) rotate(${turn}) scale(${scale})">${content}</g>`;
}

export interface SlabOptions {
  x?: number;
  y?: number;
  width: number;
  height: number;
  radius: number;
  /** Thickness of the dark outline. */
  outline?: number;
  /** How far the darker lower edge shows, which makes the slab look thick. */
  lip?: number;
  /** Ids of gradients are unique within a picture. */
  id?: string;
}

/** A thick, gleaming plate: the body of buttons, tabs and medals. */
export function slab(tone: Tone, options: SlabOptions): string {
  const { x = 0, y = 0, width, height, radius, outline = 4, lip = 8, id = 'slab' } = options;
  const inner = radius - outline;
  const w = width - 2 * outline;
  const h = height - 2 * outline - lip;
  const left = x + outline;
  const top = y + outline;
  return [
    `<defs>${gradient(id, [
      [0, tone.light],
      [0.48, tone.light],
      [0.52, tone.base],
      [1, tone.base],
    ])}</defs>`,
    rect(x, y, width, height, radius, `fill="${INK}"`),
    rect(left, top + lip, w, h, inner, `fill="${tone.dark}"`),
    rect(left, top, w, h, inner, `fill="url(#${id})"`),
    rect(
      left + 1.5,
      top + 1.5,
      w - 3,
      h - 3,
      inner - 1.5,
      `fill="none" stroke="${tone.shine}" stroke-width="3" opacity=".75"`,
    ),
  ].join('');
}
