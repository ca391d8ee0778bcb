import { readdirSync } from 'node:fs';

/** A script that makes tables or documents. */
export interface Generator {
  file: string;
  /** Rows by table. */
  tables?(): Record<string, Record<string, unknown>[]>;
  /** Maps and paths by name. */
  documents?(): Record<string, unknown>;
}

const FOLDER = new URL('../../resources/Tables/generate/', import.meta.url);

const files = readdirSync(FOLDER).filter(name => name.endsWith('.ts'));

export const generators: Generator[] = await Promise.all(
  files
    .sort()
    .map(async file => ({ ...(await import(new URL(file, FOLDER).href)), file: `generate/${file}` })),
);
