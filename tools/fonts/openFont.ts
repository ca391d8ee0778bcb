import { readFileSync } from 'node:fs';
import { inflateSync } from 'node:zlib';
import opentype from 'opentype.js';

/**
 * Opens a WOFF file, which is a plain font with compressed tables. They are decompressed here, since the library fails
 * to do so for some fonts.
 */
export function openFont(file: string): opentype.Font {
  const woff = readFileSync(file);
  const count = woff.readUInt16BE(12);
  const tables = [];
  let end = 12 + 16 * count;
  for (let i = 0; i < count; i++) {
    const entry = woff.subarray(44 + 20 * i, 64 + 20 * i);
    const [offset, packed, length] = [4, 8, 12].map(at => entry.readUInt32BE(at));
    const content = woff.subarray(offset, offset + packed);
    tables.push({ entry, start: end, content: packed < length ? inflateSync(content) : content });
    end += (length + 3) & ~3;
  }
  const font = Buffer.from(new ArrayBuffer(end));
  woff.copy(font, 0, 4, 8);
  font.writeUInt16BE(count, 4);
  tables.forEach(({ entry, start, content }, i) => {
    const at = 12 + 16 * i;
    entry.copy(font, at, 0, 4);
    entry.copy(font, at + 4, 16, 20);
    font.writeUInt32BE(start, at + 8);
    font.writeUInt32BE(content.length, at + 12);
    font.set(content, start);
  });
  return opentype.parse(font.buffer as ArrayBuffer);
}
