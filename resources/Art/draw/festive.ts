/*
 * Builds a framed panel as SVG text: a dark border, a coloured ground, beams and confetti, then
 * the caller's content and a thin inner line. The content is clipped to the ground's rounded
 * shape, while the inner line is drawn after the clipped group and lies on top.
 */
import { INK, type Tone, tones } from '../style.ts';
import { chance } from './nature.ts';
import { circle, glow, gradient, path, rect } from './shapes.ts';

export interface FestiveOptions {
  width: number;
  height: number;
  tone: Tone;
  /** The centre of the light. */
  x: number;
  y: number;
  /** The seed for the positions of the confetti. */
  seed: number;
}

/** A framed background for offers and events: beams of light and confetti behind the content. */
export function festive({ width, height, tone, x, y, seed }: FestiveOptions, content: string[]): string {
  const next = chance(seed);
  // The beams start 22.5 degrees apart, and each spans 0.2 radians, about 11.5 degrees, so beams
  // and gaps are nearly equal. They reach far out because the clip cuts them at the edge.
  const beams = Array.from({ length: 16 }, (_, i) => {
    const angle = (i / 16) * Math.PI * 2;
    const corner = (turn: number) =>
      `${x + Math.cos(angle + turn) * 700} ${y + Math.sin(angle + turn) * 700}`;
    return path(`M${x} ${y} L${corner(-0.1)} L${corner(0.1)} Z`, `fill="${tone.shine}" opacity=".16"`);
  });
  const confetti = Array.from({ length: 34 }, () => {
    const color = [tones.gold.light, tone.shine, '#ffffff', tones.pink.light][Math.floor(next() * 4)];
    const [left, top, turn] = [next() * width, next() * height, next() * 180];
    return `<rect x="${left}" y="${top}" width="9" height="5" rx="1.5" fill="${color}" opacity=".85" transform="rotate(${turn} ${left} ${top})"/>`;
  });
  // The ground ends 4 above the dark panel: at a height of 200, they end at 192 and 196, which
  // leaves a dark lower rim.
  return [
    `<defs>${gradient('ground', [
      [0, tone.light],
      [0.6, tone.base],
      [1, tone.dark],
    ])}${glow('light', [
      [0, '#ffffff', 0.85],
      [1, '#ffffff', 0],
    ])}<clipPath id="edge">${rect(4, 4, width - 8, height - 12, 22, '')}</clipPath></defs>`,
    rect(0, 0, width, height, 26, `fill="${INK}"`),
    rect(4, 4, width - 8, height - 8, 22, `fill="${tone.dark}"`),
    rect(4, 4, width - 8, height - 12, 22, 'fill="url(#ground)"'),
    '<g clip-path="url(#edge)">',
    ...beams,
    ...confetti,
    circle(x, y - 10, 170, 'fill="url(#light)"'),
    ...content,
    '</g>',
    rect(
      7,
      7,
      width - 14,
      height - 18,
      19,
      `fill="none" stroke="${tone.shine}" stroke-width="3" opacity=".7"`,
    ),
  ].join('');
}
