import { INK, type Tone } from '../style.ts';

/** The SVG elements of the pictures. Sizes are in design pixels. */

export type Stop = [offset: number, color: string, opacity?: number];

/** A gradient from top to bottom, or along the given line. */
export function gradient(id: string, stops: Stop[], [x1, y1, x2, y2] = [0, 0, 0, 1]): string {
  return `<linearGradient id="${id}" x1="${x1}" y1="${y1}" x2="${x2}" y2="${y2}">${stopsOf(stops)}</linearGradient>`;
}

/** A light upper half and a darker lower half, with a hard edge between them. */
export function halves(id: string, { light, base }: Tone): string {
  return gradient(id, [
    [0, light],
    [0.48, light],
    [0.52, base],
    [1, base],
  ]);
}

/** A gradient from a centre outwards. */
export function glow(id: string, stops: Stop[]): string {
  return `<radialGradient id="${id}">${stopsOf(stops)}</radialGradient>`;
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

/** A shape with the dark outline that all pictures have. */
export function outlined(d: string, fill: string, thickness: number): string {
  return path(d, `fill="${fill}" stroke="${INK}" stroke-width="${thickness}" stroke-linejoin="round"`);
}

export function at(x: number, y: number, scale: number, content: string, turn = 0): string {
  return `<g transform="translate(${x} ${y}) rotate(${turn}) scale(${scale})">${content}</g>`;
}

/** Mirrors the content of a picture of this width. */
export function mirrored(width: number, content: string): string {
  return `<g transform="translate(${width} 0) scale(-1 1)">${content}</g>`;
}

/** The fill of a bar, with a lighter upper half. */
export function barFill(tone: Tone, width: number, height: number, radius: number): string {
  return [
    `<defs>${gradient('bar', [
      [0, tone.light],
      [0.45, tone.light],
      [0.5, tone.base],
      [1, tone.dark],
    ])}</defs>`,
    rect(0, 0, width, height, radius, 'fill="url(#bar)"'),
    rect(6, 4, width - 12, 4, 2, `fill="${tone.shine}" opacity=".9"`),
  ].join('');
}

export interface SlabOptions {
  x?: number;
  y?: number;
  width: number;
  height: number;
  radius: number;
  /** Thickness of the dark outline. */
  outline?: number;
  /** The height of the darker lower edge, which makes the slab look thick. */
  lip?: number;
}

/** A thick, shiny plate, the base of buttons, tabs and medals. */
export function slab(tone: Tone, options: SlabOptions): string {
  const { x = 0, y = 0, width, height, radius, outline = 4, lip = 8 } = options;
  const inner = radius - outline;
  const w = width - 2 * outline;
  const h = height - 2 * outline - lip;
  const left = x + outline;
  const top = y + outline;
  return [
    `<defs>${halves('slab', tone)}</defs>`,
    rect(x, y, width, height, radius, `fill="${INK}"`),
    rect(left, top + lip, w, h, inner, `fill="${tone.dark}"`),
    rect(left, top, w, h, inner, 'fill="url(#slab)"'),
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
