import { existsSync, mkdirSync, readdirSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

/** Keeps named records between runs. */
export interface Store {
  /** Null for a record that is not there; a SyntaxError for a damaged one. */
  read(name: string): unknown;
  /** Writes records by their names: all of them or, in a crash, none. */
  write(records: Readonly<Record<string, unknown>>): void;
  names(): string[];
  /** Takes a damaged record out of the way and says where it is now. */
  setAside(name: string): string;
}

/** One JSON file for each record. */
export class FileStore implements Store {
  /** Records that are being written together. After a crash, this is finished first. */
  private readonly journal: string;

  constructor(private readonly folder: string) {
    this.journal = join(folder, 'journal');
    mkdirSync(folder, { recursive: true });
    if (existsSync(this.journal)) this.finish(parse(this.journal) as Record<string, unknown>);
  }

  read(name: string): unknown {
    const path = this.path(name);
    return existsSync(path) ? parse(path) : null;
  }

  write(records: Readonly<Record<string, unknown>>): void {
    if (Object.keys(records).length > 1) replace(this.journal, records);
    this.finish(records);
  }

  private finish(records: Readonly<Record<string, unknown>>): void {
    for (const [name, value] of Object.entries(records)) replace(this.path(name), value);
    rmSync(this.journal, { force: true });
  }

  setAside(name: string): string {
    const path = this.path(name);
    const place = `${path}.damaged-${Date.now()}`;
    renameSync(path, place);
    return place;
  }

  names(): string[] {
    return readdirSync(this.folder)
      .filter(file => file.endsWith('.json'))
      .map(file => decodeURIComponent(file.slice(0, -5)));
  }

  private path(name: string): string {
    return join(this.folder, `${encodeURIComponent(name)}.json`);
  }
}

function parse(path: string): unknown {
  try {
    return JSON.parse(readFileSync(path, 'utf8'));
  } catch (error) {
    if (!(error instanceof SyntaxError)) throw error;
    throw new SyntaxError(`${path} is damaged: ${error.message}`);
  }
}

/** A file is replaced whole, so that a crash leaves the old or the new one. */
function replace(path: string, value: unknown): void {
  writeFileSync(`${path}.new`, JSON.stringify(value));
  renameSync(`${path}.new`, path);
}

/** Forgets everything with the process; for tests. */
export class MemoryStore implements Store {
  private readonly records = new Map<string, string>();

  read(name: string): unknown {
    const text = this.records.get(name);
    return text === undefined ? null : JSON.parse(text);
  }

  write(records: Readonly<Record<string, unknown>>): void {
    for (const [name, value] of Object.entries(records)) this.records.set(name, JSON.stringify(value));
  }

  names(): string[] {
    return [...this.records.keys()];
  }

  setAside(name: string): string {
    this.records.delete(name);
    return 'nowhere';
  }
}
