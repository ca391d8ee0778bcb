import { readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { inflateSync } from 'node:zlib';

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
  const tables = readTables(readFileSync(file));
  const unitsPerEm = tables.get('head')!.getUint16(18);
  const metricCount = tables.get('hhea')!.getUint16(34);
  const metrics = tables.get('hmtx')!;
  for (const [code, glyph] of readCharacters(tables.get('cmap')!)) {
    const units = metrics.getUint16(Math.min(glyph, metricCount - 1) * 4);
    widths.set(code, Math.round((units * 1000) / unitsPerEm));
  }
}

/** The tables of a WOFF file, unpacked. */
function readTables(file: Buffer): Map<string, DataView> {
  const tables = new Map<string, DataView>();
  const end = 44 + file.readUInt16BE(12) * 20;
  for (let entry = 44; entry < end; entry += 20) {
    const tag = file.toString('latin1', entry, entry + 4);
    const offset = file.readUInt32BE(entry + 4);
    const packedSize = file.readUInt32BE(entry + 8);
    const packed = file.subarray(offset, offset + packedSize);
    const data = packedSize < file.readUInt32BE(entry + 12) ? inflateSync(packed) : packed;
    tables.set(tag, new DataView(data.buffer, data.byteOffset, data.length));
  }
  return tables;
}

/** Code points and their glyphs. Slices within the first 65,536 characters have the older form of the map. */
function readCharacters(cmap: DataView): Iterable<[code: number, glyph: number]> {
  const tables = Array.from({ length: cmap.getUint16(2) }, (_, index) => cmap.getUint32(8 + index * 8));
  const whole = tables.find(table => cmap.getUint16(table) === 12);
  if (whole !== undefined) return readGroups(cmap, whole);
  const basic = tables.find(table => cmap.getUint16(table) === 4);
  if (basic !== undefined) return readSegments(cmap, basic);
  throw new Error('the font has no character map that is known here');
}

function* readGroups(cmap: DataView, table: number): Generator<[number, number]> {
  const end = table + 16 + cmap.getUint32(table + 12) * 12;
  for (let group = table + 16; group < end; group += 12) {
    const first = cmap.getUint32(group);
    const last = cmap.getUint32(group + 4);
    const glyph = cmap.getUint32(group + 8);
    for (let code = first; code <= last; code++) yield [code, glyph + code - first];
  }
}

function* readSegments(cmap: DataView, table: number): Generator<[number, number]> {
  const size = cmap.getUint16(table + 6);
  const lasts = table + 14;
  const firsts = lasts + size + 2;
  for (let segment = 0; segment < size; segment += 2) {
    const first = cmap.getUint16(firsts + segment);
    const last = cmap.getUint16(lasts + segment);
    const delta = cmap.getUint16(firsts + size + segment);
    const place = firsts + size * 2 + segment;
    const offset = cmap.getUint16(place);
    for (let code = first; code <= last && code < 0xffff; code++) {
      const glyph = offset ? cmap.getUint16(place + offset + (code - first) * 2) : code;
      if (glyph) yield [code, (glyph + delta) & 0xffff];
    }
  }
}

if (process.argv[1] === fileURLToPath(import.meta.url)) {
  writeFileSync(join(ROOT, 'src/Engine/Text/advances.ts'), advancesSource());
}
