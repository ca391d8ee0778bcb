import { ADVANCES } from './advances';

/**
 * The one font of the game, Noto Sans SC, as texts are measured by: the same numbers in a browser and without
 * one. Characters are set without kerning, so a text is as wide as its characters.
 */
export const NORMAL_WEIGHT = 500;
export const BOLD_WEIGHT = 700;
/** How far the em box, in which Chinese characters stand, reaches above and below the baseline. */
export const ASCENT = 0.88;
export const DESCENT = 0.12;
/** The height of a line that is given none, for font size 1. */
export const LINE_HEIGHT = 1.25;

/** The width of a square, in the thousandths that the table counts in. */
const SQUARE = 1000;
const widths = { normal: unpack(ADVANCES.normal), bold: unpack(ADVANCES.bold) };

/**
 * The width of a character at font size 1. Chinese characters fill a square, and so does everything that the
 * font lacks, as emoji: whoever draws them fits them into it.
 */
export function advanceOf(character: string, bold: boolean): number {
  return (bold ? widths.bold : widths.normal)[character.charCodeAt(0)] / SQUARE;
}

/** Widths in thousandths, by code. Characters that take two codes begin with one that has no width of its own. */
function unpack(runs: string): Uint16Array {
  const table = new Uint16Array(0x10000).fill(SQUARE);
  for (const run of runs.split(',').filter(Boolean)) {
    const [first, list] = run.split(':');
    table.set(list.split(' ').map(Number), Number.parseInt(first, 16));
  }
  return table;
}
