import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import type { PackedFile } from '../resources/buildAssets';
import { packArchive } from './archive';
import { generators } from './generators';
import { type GameTables, readTables } from './readTables';
import { tableText } from './tableText';

export const RESOURCES = fileURLToPath(new URL('../../resources', import.meta.url));

/** The archives of tables and texts and the list of masked words. Throws when a source is not in form. */
export function packTables(): PackedFile[] {
  const tables = readTables(RESOURCES, generators);
  if (tables.faults.length > 0) throw new Error(tables.faults.join('\n'));
  return [...packArchives(tables), { path: 'Config/mask_word', bytes: readMaskWords() }];
}

export function packArchives({ tables, documents }: GameTables): PackedFile[] {
  const texts = new Map([...tables].map(([name, table]) => [name, tableText(table)]));
  const lang = new Map([['lang', texts.get('lang') ?? '']]);
  texts.delete('lang');
  return [
    { path: 'Config/data', bytes: packArchive(new Map([...texts, ...documents])) },
    { path: 'Config/lang', bytes: packArchive(lang) },
  ];
}

/** The words without the remarks between them. */
function readMaskWords(): Uint8Array {
  const file = join(RESOURCES, 'Lang/mask_word.txt');
  const lines = existsSync(file) ? readFileSync(file, 'utf8').split(/\r?\n/) : [];
  return Buffer.from(lines.filter(line => !line.startsWith('#')).join('\n'));
}
