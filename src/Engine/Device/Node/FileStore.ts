/*
 * Keeps a map of texts in memory and mirrors it to one file as a JSON list of key and value pairs.
 * The file is read only on construction; lookups use the map, and each change writes it out whole.
 */
import { reportError } from '../../Base/reportError';
import type { Files } from '../Device';
import type { TextStore } from '../SafeStorage';

/** Texts in one file. */
export class FileStore implements TextStore {
  private texts: ReadonlyMap<string, string>;

  constructor(
    private readonly files: Files,
    private readonly path: string,
  ) {
    this.texts = this.readFile();
  }

  getItem(key: string): string | null {
    return this.texts.get(key) ?? null;
  }

  setItem(key: string, value: string): void {
    this.keep(new Map(this.texts).set(key, value));
  }

  removeItem(key: string): void {
    this.keep(new Map([...this.texts].filter(([known]) => known !== key)));
  }

  /** What cannot be written does not count as kept. */
  private keep(texts: ReadonlyMap<string, string>): void {
    this.files.write(this.path, new TextEncoder().encode(JSON.stringify([...texts])));
    this.texts = texts;
  }

  private readFile(): Map<string, string> {
    const bytes = this.files.read(this.path);
    // An absent file gives an empty map without a report. Unreadable JSON is reported and gives
    // one too.
    try {
      return new Map(bytes ? JSON.parse(new TextDecoder().decode(bytes)) : []);
    } catch (error) {
      reportError(error);
      return new Map();
    }
  }
}
