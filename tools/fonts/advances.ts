import { readdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { openFont } from './openFont.ts';

// As in `src/Engine/Text/font.ts`, which cannot be imported here: it reads the table that this tool writes.
const WEIGHTS = { normal: 500, bold: 700 };
const ROOT = fileURLToPath(new URL('../..', import.meta.url));
const FONT = join(ROOT, 'node_modules/@fontsource/noto-sans-sc/files');

/** The source of the table of character widths that texts are measured by. */
export function advancesSource(): string {
  return `// Made by tools/fonts/advances.ts: runs of characters, "first code in hex:widths in thousandths".
export const ADVANCES = {
  normal:
    '${packAdvances(WEIGHTS.normal)}',
  bold: '${packAdvances(WEIGHTS.bold)}',
};
`;
}

/** All characters of the font that are not one em wide. */
function packAdvances(weight: number): string {
  const widths = new Map<number, number>();
  for (const file of readdirSync(FONT)) {
    if (file.endsWith(`-${weight}-normal.woff`)) readAdvances(join(FONT, file), widths);
  }
  const runs: string[] = [];
  let previous = Number.NaN;
  for (const [code, width] of [...widths].sort(([a], [b]) => a - b)) {
    if (width === 1000) continue;
    if (code === previous + 1) runs[runs.length - 1] += ` ${width}`;
    else runs.push(`${code.toString(16)}:${width}`);
    previous = code;
  }
  return runs.join(',');
}

/** Adds the widths of one slice of the font, in thousandths of an em. */
function readAdvances(file: string, widths: Map<number, number>): void {
  const { tables, glyphs, unitsPerEm } = openFont(file);
  const characters: Record<string, number> = tables.cmap.glyphIndexMap;
  for (const [code, glyph] of Object.entries(characters)) {
    widths.set(Number(code), Math.round((glyphs.get(glyph).advanceWidth! * 1000) / unitsPerEm));
  }
}

if (process.argv[1] === fileURLToPath(import.meta.url)) {
  writeFileSync(join(ROOT, 'src/Engine/Text/advances.ts'), advancesSource());
}
