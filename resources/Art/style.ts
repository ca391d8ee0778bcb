/**
 * The visual style of the game.
 *
 * A warm, bold cartoon: all shapes have thick dark outlines, light comes from above, and shading consists of two or three
 * flat colours. Parchment and gold are for what the player reads and presses, dark blue and purple for the background.
 */

/** The colour of all outlines. It is never pure black. */
export const INK = '#2a1b3d';

export const colors = {
  /** Text on parchment, from headings to notes. All of these colours have enough contrast, like those below. */
  brown: '#6b3a1e',
  cocoa: '#8a4e26',
  sand: '#86592f',
  /** Text on dark backgrounds. */
  white: '#ffffff',
  cream: '#fff3d6',
  lavender: '#cfc4f2',
  /** Colours with a meaning, on parchment: good, not enough, a value. */
  good: '#2a7012',
  bad: '#bd2119',
  sky: '#1c64ab',
  /** Highlights, only on dark backgrounds. */
  gold: '#ffd84d',
} as const;

/** Font sizes, from notes to the titles of windows. No text is smaller. */
export const sizes = { note: 20, text: 24, label: 28, heading: 34, title: 42 } as const;

export type SizeName = keyof typeof sizes;

/** A material: dark edge, base colour, lighter upper part, highlight. */
export interface Tone {
  dark: string;
  base: string;
  light: string;
  shine: string;
}

export const tones = {
  gray: { dark: '#6f6b86', base: '#a9a6bd', light: '#cfcddd', shine: '#f2f1f8' },
  green: { dark: '#2f8a2b', base: '#5cc23c', light: '#96e35a', shine: '#deffab' },
  blue: { dark: '#2563b8', base: '#3f9bee', light: '#74c9ff', shine: '#cdf1ff' },
  purple: { dark: '#6a35b5', base: '#a05ee8', light: '#c995ff', shine: '#f0dcff' },
  orange: { dark: '#c4560e', base: '#f98b1f', light: '#ffb94a', shine: '#ffeab0' },
  red: { dark: '#a82335', base: '#ea4a48', light: '#ff8474', shine: '#ffd6c6' },
  gold: { dark: '#c67a10', base: '#fbbd2a', light: '#ffe067', shine: '#fff8c8' },
  teal: { dark: '#12807f', base: '#2bbcae', light: '#6fe6cf', shine: '#d6fff2' },
  pink: { dark: '#b83478', base: '#f06ba8', light: '#ff9fca', shine: '#ffe0ef' },
  wood: { dark: '#7a4424', base: '#b06f3b', light: '#d59a5e', shine: '#f3cf9c' },
  stone: { dark: '#57597a', base: '#8489a8', light: '#b3b9d1', shine: '#e2e7f5' },
  night: { dark: '#2b2350', base: '#43397a', light: '#6053a3', shine: '#9c8fdc' },
  parchment: { dark: '#d9ac74', base: '#f8e2b8', light: '#fff2d4', shine: '#fffbef' },
} as const satisfies Record<string, Tone>;

export type ToneName = keyof typeof tones;

/** The colours of qualities, from 1 (common) upwards, the same for cards, items, equipment and skills. */
export const ranks: readonly ToneName[] = ['gray', 'green', 'blue', 'purple', 'orange', 'red', 'gold'];

export function rankTone(rank: number): Tone {
  return tones[ranks[Math.min(Math.max(rank, 1), ranks.length) - 1]];
}
