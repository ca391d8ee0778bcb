import { readdirSync, statSync } from 'node:fs';
import { join } from 'node:path';

/** Detects which files of the project have changed since the last call. */
export class Sources {
  private known = new Map<string, number>();

  constructor(
    private readonly root: string,
    private readonly folders: readonly string[],
  ) {
    this.takeChanges();
  }

  /** The files with changed content, and those that were added or removed, by their paths from the root. */
  takeChanges(): { changed: string[]; moved: string[] } {
    const { known } = this;
    const now = new Map(this.folders.flatMap(folder => this.read(folder)));
    this.known = now;
    return {
      changed: [...now.keys()].filter(file => known.has(file) && known.get(file) !== now.get(file)),
      moved: [...new Set([...known.keys(), ...now.keys()])].filter(file => known.has(file) !== now.has(file)),
    };
  }

  private read(folder: string): [string, number][] {
    return readdirSync(join(this.root, folder), { recursive: true, withFileTypes: true })
      .filter(entry => entry.isFile())
      .map(entry => join(entry.parentPath, entry.name))
      .map(file => [file.slice(this.root.length), statSync(file).mtimeMs]);
  }
}
