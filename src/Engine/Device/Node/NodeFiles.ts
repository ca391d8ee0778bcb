/*
 * Gives the game its files through Node's synchronous calls. Looking up and reading take any path,
 * while writing and removing first check that the path lies beneath the writable folder.
 */
import {
  lstatSync,
  mkdirSync,
  readdirSync,
  readFileSync,
  renameSync,
  rmSync,
  statSync,
  writeFileSync,
} from 'node:fs';
import { dirname, isAbsolute, join, relative, resolve, sep } from 'node:path';
import type { Files } from '../Device';

export class NodeFiles implements Files {
  readonly writableFolder: string;

  constructor(
    writableFolder: string,
    public searchPaths: readonly string[],
  ) {
    this.writableFolder = resolve(writableFolder);
  }

  find(name: string): string | null {
    const places = this.searchPaths.map(folder => join(folder, name));
    return places.find(place => statSync(place, { throwIfNoEntry: false })?.isFile()) ?? null;
  }

  read(path: string): Uint8Array | null {
    try {
      return new Uint8Array(readFileSync(path));
    } catch {
      return null;
    }
  }

  write(path: string, bytes: Uint8Array): void {
    this.checkOwn(path);
    mkdirSync(dirname(path), { recursive: true });
    const draft = `${path}.new`;
    // A draft left by an interrupted write has to go, since the `wx` flag refuses an existing
    // file.
    rmSync(draft, { force: true });
    writeFileSync(draft, bytes, { flag: 'wx', flush: true });
    // Until this rename the old file is untouched, so a failure above loses nothing of it.
    renameSync(draft, path);
  }

  folders(path: string): string[] {
    if (!statSync(path, { throwIfNoEntry: false })?.isDirectory()) return [];
    const entries = readdirSync(path, { withFileTypes: true });
    return entries.filter(entry => entry.isDirectory()).map(entry => entry.name);
  }

  removeFolder(path: string): void {
    this.checkOwn(path);
    rmSync(path, { recursive: true, force: true });
  }

  /** Refuses what lies outside the game's folder, also by way of a link. */
  private checkOwn(path: string): void {
    const inner = relative(this.writableFolder, path);
    // With the folder /a, the path /a/b/c gives b/c and passes; /a itself gives an empty text and
    // /x gives ../x, both refused.
    if (!inner || inner.startsWith('..') || isAbsolute(inner))
      throw new Error(`${path} is outside the game's folder`);
    let folder = this.writableFolder;
    // For b/c/d this looks at b, then at b/c. Folders that do not exist yet pass.
    for (const part of dirname(inner).split(sep)) {
      folder = join(folder, part);
      if (lstatSync(folder, { throwIfNoEntry: false })?.isSymbolicLink())
        throw new Error(`${folder} is a link`);
    }
  }
}
