import { readdirSync, readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { dirname, join } from 'node:path';
import type { Font, Glyph, Path } from 'opentype.js';
import { openFont } from '../../../tools/fonts/openFont.ts';

const require = createRequire(import.meta.url);

/** A rounded font for the logo and large numbers, and the bold version of the game's normal font. */
const FONTS = {
  display: { package: '@fontsource/lilita-one', files: /latin-400-normal\.woff$/ },
  heavy: { package: '@fontsource/noto-sans-sc', files: /-900-normal\.woff$/ },
};

export type FontName = keyof typeof FONTS;

const opened = new Map<FontName, Font[]>();

export interface Lettering {
  /** SVG path data, with the left end of the baseline at 0, 0. */
  d: string;
  width: number;
}

/** Text as outlines, so that pictures need no fonts when they are drawn. */
export function lettering(text: string, size: number, font: FontName = 'heavy', spacing = 0): Lettering {
  let x = 0;
  let d = '';
  for (const character of text) {
    const { font: file, glyph } = glyphOf(character, font);
    d += pathData(glyph.getPath(x, 0, size));
    x += (glyph.advanceWidth! * size) / file.unitsPerEm + spacing;
  }
  return { d, width: x - spacing };
}

/**
 * Outlines end with a line to their start instead of being closed, which would leave a notch in thick strokes. These
 * need round ends.
 */
function pathData({ commands }: Path): string {
  let start = '';
  return commands
    .map(command => {
      const { type, x1, y1, x2, y2, x, y } = command as Record<string, any>;
      if (type === 'Z') return `L${start}`;
      const numbers = [x1, y1, x2, y2, x, y].filter(value => value !== undefined);
      const place = numbers.map((value: number) => value.toFixed(1)).join(' ');
      if (type === 'M') start = place;
      return type + place;
    })
    .join('');
}

function glyphOf(character: string, name: FontName): { font: Font; glyph: Glyph } {
  let fonts = opened.get(name);
  if (!fonts) opened.set(name, (fonts = []));
  const known = fonts.find(font => font.charToGlyphIndex(character) > 0);
  if (known) return { font: known, glyph: known.charToGlyph(character) };
  for (const file of slicesOf(name, character)) {
    const font = openFont(file);
    if (font.charToGlyphIndex(character) === 0) continue;
    fonts.push(font);
    return { font, glyph: font.charToGlyph(character) };
  }
  throw new Error(`the ${name} font has no "${character}"`);
}

/** The font's files that may hold a character: the style sheet says which ranges each one covers. */
function slicesOf(name: FontName, character: string): string[] {
  const { package: pack, files } = FONTS[name];
  const folder = dirname(require.resolve(`${pack}/package.json`));
  const code = character.codePointAt(0)!;
  const found = [];
  for (const sheet of readdirSync(folder).filter(file => /^(400|900)\.css$/.test(file))) {
    for (const [, block] of readFileSync(join(folder, sheet), 'utf8').matchAll(/@font-face\s*{([^}]*)}/g)) {
      const file = block.match(/url\(([^)]*\.woff)\)/)?.[1];
      if (file && files.test(file) && covers(block, code)) found.push(join(folder, file));
    }
  }
  return found;
}

function covers(block: string, code: number): boolean {
  const ranges = block.match(/unicode-range:([^;]*)/)?.[1] ?? 'U+0-10FFFF';
  return ranges.split(',').some(range => {
    const [from, to = from] = range.trim().replace('U+', '').split('-');
    return code >= Number.parseInt(from, 16) && code <= Number.parseInt(to, 16);
  });
}
