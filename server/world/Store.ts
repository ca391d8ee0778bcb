import { mkdirSync, readdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

/** Keeps named records between runs. */
export interface Store {
  read(name: string): unknown;
  write(name: string, value: unknown): void;
  names(): string[];
}

/** One JSON file for each record. A file is replaced whole, so that a crash leaves the old or the new one. */
export class FileStore implements Store {
  constructor(private readonly folder: string) {
    mkdirSync(folder, { recursive: true });
  }

  read(name: string): unknown {
    try {
      return JSON.parse(readFileSync(this.path(name), 'utf8'));
    } catch (error) {
      if ((error as NodeJS.ErrnoException).code === 'ENOENT') return null;
      throw new Error(`${name} cannot be read: ${(error as Error).message}`);
    }
  }

  write(name: string, value: unknown): void {
    const path = this.path(name);
    writeFileSync(`${path}.new`, JSON.stringify(value));
    renameSync(`${path}.new`, path);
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

/** Forgets everything with the process; for tests. */
export class MemoryStore implements Store {
  private readonly records = new Map<string, string>();

  read(name: string): unknown {
    const text = this.records.get(name);
    return text === undefined ? null : JSON.parse(text);
  }

  write(name: string, value: unknown): void {
    this.records.set(name, JSON.stringify(value));
  }

  names(): string[] {
    return [...this.records.keys()];
  }
}
