import icons from '@iconify-json/game-icons/icons.json' with { type: 'json' };
import { INK, type Tone } from '../style.ts';
import { gradient } from './shapes.ts';

const BOX = 512;

/** An icon of the collection, in a box of 512. */
function iconBody(name: string): string {
  const found = (icons.icons as Record<string, { body: string }>)[name];
  if (!found) throw new Error(`there is no icon "${name}"`);
  return found.body;
}

export interface EmblemOptions {
  x?: number;
  y?: number;
  size: number;
  /** The thickness of the outline, in the same units as the size. */
  outline?: number;
}

/** An icon as a cartoon sticker: lit from above, with a thick dark outline. */
export function emblem(name: string, tone: Tone, options: EmblemOptions): string {
  const { x = 0, y = 0, size, outline = size * 0.05 } = options;
  // Emblems with the same colour can share a gradient, but two colours in one picture need different ids.
  const id = `emblem${tone.base.slice(1)}`;
  const body = iconBody(name);
  const room = size - 2 * outline;
  const scale = room / BOX;
  const stroke = (2 * outline) / scale;
  const place = `translate(${x + size / 2} ${y + size / 2}) scale(${scale}) translate(-256 -256)`;
  const line = `stroke="${INK}" stroke-width="${stroke}" stroke-linejoin="round" stroke-linecap="round"`;
  return [
    `<defs>${gradient(id, [
      [0, tone.shine],
      [0.35, tone.light],
      [0.36, tone.light],
      [1, tone.base],
    ])}</defs>`,
    `<g transform="${place}">`,
    `<g color="${INK}" ${line}>${body}</g>`,
    `<g transform="translate(0 ${stroke * 0.35})" color="${tone.dark}">${body}</g>`,
    `<g fill="url(#${id})">${body.replaceAll('fill="currentColor"', '')}</g>`,
    '</g>',
  ].join('');
}
