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

const widths = { normal: unpack(ADVANCES.normal), bold: unpack(ADVANCES.bold) };

/**
 * The width of a character at font size 1. Chinese characters fill a square, and so does everything that the
 * font lacks, as emoji: whoever draws them fits them into it.
 */
export function advanceOf(character: string, bold: boolean): number {
  return (bold ? widths.bold : widths.normal).get(character.codePointAt(0)!) ?? 1;
}

function unpack(runs: string): Map<number, number> {
  const table = new Map<number, number>();
  for (const run of runs.split(',').filter(Boolean)) {
    const [first, list] = run.split(':');
    const code = Number.parseInt(first, 16);
    list.split(' ').forEach((width, index) => void table.set(code + index, Number(width) / 1000));
  }
  return table;
}
