import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { RESOURCES } from '../resources/folder';
import { packArchive } from './archive';
import { readGameTables } from './gameTables';
import type { GameTables } from './readTables';
import { tableText } from './tableText';

/** A file as the game asks for it. */
export interface PackedFile {
  type: 'bytes' | 'text';
  path: string;
  bytes: Uint8Array;
}

/** The archives of tables and texts, and the list of masked words. Throws if a source is malformed. */
export function packTables(): PackedFile[] {
  const tables = readGameTables();
  if (tables.faults.length > 0) throw new Error(tables.faults.join('\n'));
  const { data, lang } = packArchives(tables);
  return [
    { type: 'bytes', path: 'Config/data', bytes: data },
    { type: 'bytes', path: 'Config/lang', bytes: lang },
    { type: 'text', path: 'Config/mask_word', bytes: readMaskWords() },
  ];
}

/** The archive of all tables and documents, and that of the texts. */
export function packArchives({ tables, documents }: GameTables): { data: Uint8Array; lang: Uint8Array } {
  const texts = new Map([...tables].map(([name, table]) => [name, tableText(table)]));
  const lang = new Map(['lang', 'fixed'].map(name => [name, texts.get(name) ?? '']));
  for (const name of lang.keys()) texts.delete(name);
  return { data: packArchive(new Map([...texts, ...documents])), lang: packArchive(lang) };
}

/** The words without the comments between them. */
function readMaskWords(): Uint8Array {
  const lines = readFileSync(join(RESOURCES, 'Lang/mask_word.txt'), 'utf8').split(/\r?\n/);
  return Buffer.from(lines.filter(line => !line.startsWith('#')).join('\n'));
}
