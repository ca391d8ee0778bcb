import {
  appendFileSync,
  closeSync,
  copyFileSync,
  existsSync,
  fstatSync,
  ftruncateSync,
  mkdirSync,
  openSync,
  readdirSync,
  readFileSync,
  rmSync,
  writeFileSync,
} from 'node:fs';
import { open, rename, rm } from 'node:fs/promises';
import { join } from 'node:path';

/** Keeps named records between runs. */
export interface Store {
  /** Returns null for a missing record, and throws a SyntaxError for a damaged one. */
  read(name: string): unknown;
  /** Writes records by their names. After a crash or on a full disk, either all or none of them are written. */
  write(records: Readonly<Record<string, unknown>>): void;
  names(): string[];
  /** Moves a damaged record out of the way, and returns its new place. */
  setAside(name: string): string;
  /** Finishes in the background what writing has postponed. */
  settle(): Promise<void>;
}

const JOURNAL = /^journal-(\d+)$/;
/** Bytes after which the next journal begins. Each is read as a single text, whose length is limited. */
const LARGE = 64 * 1024 * 1024;
/** How many files are flushed to the disk at the same time. */
const AT_ONCE = 16;

/**
 * One JSON file for each record. Flushing a file takes several milliseconds, which would block the server. So writing
 * only adds a line to a journal, and the files are updated when the store settles. Journals that are left after a crash
 * are read at the next start.
 */
export class FileStore implements Store {
  /** Texts of the records that are newer than their files. */
  private readonly unsettled = new Map<string, string>();
  /** The files of their journals, the oldest first. */
  private readonly journals: string[];
  /** The last of them, while it is being written. */
  private journal: number | null = null;
  private settling = Promise.resolve();

  constructor(private readonly folder: string) {
    mkdirSync(folder, { recursive: true });
    this.journals = readdirSync(folder)
      .filter(file => JOURNAL.test(file))
      .sort((a, b) => numberOf(a) - numberOf(b));
    for (const journal of this.journals) this.recall(join(folder, journal));
  }

  private openJournal(): number {
    const last = this.journals.at(-1);
    const name = `journal-${last ? numberOf(last) + 1 : 1}`;
    const journal = openSync(join(this.folder, name), 'a');
    this.journals.push(name);
    return journal;
  }

  /** The last line may be incomplete after a crash. */
  private recall(journal: string): void {
    let isWhole = true;
    for (const line of readFileSync(journal, 'utf8').split('\n')) {
      try {
        const records: Record<string, unknown> = line ? JSON.parse(line) : {};
        for (const [name, value] of Object.entries(records)) this.unsettled.set(name, JSON.stringify(value));
      } catch {
        isWhole = false;
      }
    }
    if (isWhole) return;
    const place = placeFor(journal);
    copyFileSync(journal, place);
    console.error(`A line of "${journal}" is damaged. The whole was set aside as ${place}`);
  }

  read(name: string): unknown {
    const text = this.textOf(name);
    try {
      return text === null ? null : JSON.parse(text);
    } catch (error) {
      throw new SyntaxError(`"${name}" is damaged: ${(error as Error).message}`);
    }
  }

  private textOf(name: string): string | null {
    const path = this.path(name);
    return this.unsettled.get(name) ?? (existsSync(path) ? readFileSync(path, 'utf8') : null);
  }

  write(records: Readonly<Record<string, unknown>>): void {
    const texts = Object.entries(records).map(([name, value]) => [name, JSON.stringify(value)] as const);
    const line = texts.map(([name, text]) => `${JSON.stringify(name)}:${text}`).join();
    this.journal ??= this.openJournal();
    const { size } = fstatSync(this.journal);
    try {
      appendFileSync(this.journal, `{${line}}\n`);
    } catch (error) {
      // On a full disk, a part of the line may have been written.
      ftruncateSync(this.journal, size);
      throw error;
    }
    for (const [name, text] of texts) this.unsettled.set(name, text);
    if (size > LARGE) this.closeJournal();
  }

  private closeJournal(): void {
    if (this.journal !== null) closeSync(this.journal);
    this.journal = null;
  }

  setAside(name: string): string {
    const place = placeFor(this.path(name));
    writeFileSync(place, this.textOf(name) ?? '');
    this.unsettled.delete(name);
    rmSync(this.path(name), { force: true });
    return place;
  }

  names(): string[] {
    const files = readdirSync(this.folder).filter(file => file.endsWith('.json'));
    return [
      ...new Set([...files.map(file => decodeURIComponent(file.slice(0, -5))), ...this.unsettled.keys()]),
    ];
  }

  /** Updates the files with everything that has been written so far. */
  settle(): Promise<void> {
    const settled = this.settling.then(() => this.bringToFiles());
    // The next call tries again.
    this.settling = settled.catch(() => {});
    return settled;
  }

  private async bringToFiles(): Promise<void> {
    if (this.journals.length === 0) return;
    const records = [...this.unsettled];
    let done = this.journals.length;
    // Whatever is written meanwhile goes into a new journal.
    this.closeJournal();
    while (records.length > 0) {
      await Promise.all(records.splice(0, AT_ONCE).map(([name, text]) => this.bringToFile(name, text)));
    }
    // The oldest is deleted first: if it were left alone, it would restore outdated records.
    for (; done > 0; done--) {
      await rm(join(this.folder, this.journals[0]));
      this.journals.shift();
    }
  }

  private async bringToFile(name: string, text: string): Promise<void> {
    await replace(this.path(name), text);
    if (this.unsettled.get(name) === text) this.unsettled.delete(name);
  }

  private path(name: string): string {
    return join(this.folder, `${encodeURIComponent(name)}.json`);
  }
}

function numberOf(journal: string): number {
  return Number(JOURNAL.exec(journal)![1]);
}

function placeFor(path: string): string {
  return `${path}.damaged-${Date.now()}`;
}

/** The whole file is replaced, so that a crash leaves either the old or the new one. */
async function replace(path: string, text: string): Promise<void> {
  const file = await open(`${path}.new`, 'w');
  try {
    await file.writeFile(text);
    await file.sync();
  } finally {
    await file.close();
  }
  await rename(`${path}.new`, path);
}

/** Keeps everything in memory; for tests. */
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

  async settle(): Promise<void> {}
}
