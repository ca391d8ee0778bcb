import { readdirSync, readFileSync } from 'node:fs';
import { dirname, join, relative, resolve } from 'node:path';

/** The facts about a module that the checks need: its classes, their bases, and its imports. */
export interface Source {
  path: string;
  text: string;
  /** Class name → name of its base; "" without one. */
  classes: Map<string, string>;
  /** Modules that are loaded by this one. Type imports load nothing. */
  imports: string[];
}

const CLASS = /\bclass\s+(\w+)(?:<[^{]*?>)?(?:\s+extends\s+([\w.]+))?/g;
const IMPORT = /^(?:import|export)\s+(?!type\b)(?:[^'";]*?\sfrom\s+)?'([.#][^']+)'/gm;

/** The folders of the layers by their import names, from the lowest to the highest. */
export const LAYERS: Readonly<Record<string, string>> = {
  engine: 'src/Engine',
  core: 'src/Core',
  game: 'src/Game',
  server: 'server',
};

/** Reads every module below the folders. */
export function readSources(...folders: string[]): Map<string, Source> {
  const sources = new Map<string, Source>();
  const entries = folders.flatMap(folder =>
    readdirSync(resolve(folder), { recursive: true, withFileTypes: true }),
  );
  for (const entry of entries) {
    if (!entry.isFile() || !/\.tsx?$/.test(entry.name)) continue;
    const path = join(entry.parentPath, entry.name);
    const text = readFileSync(path, 'utf8');
    sources.set(path, {
      path: relative(process.cwd(), path),
      text,
      classes: new Map([...text.matchAll(CLASS)].map(([, name, base]) => [name, base ?? ''])),
      imports: [...text.matchAll(IMPORT)].map(([, from]) => locate(from!, path)),
    });
  }
  for (const source of sources.values()) {
    source.imports = source.imports
      .map(path =>
        [path, `${path}.ts`, `${path}.tsx`, join(path, 'index.ts')].find(file => sources.has(file)),
      )
      .filter(path => path !== undefined);
  }
  return sources;
}

/** The file of an import, without its extension. */
function locate(from: string, importer: string): string {
  const [, layer, rest] = /^#(\w+)\/(.+)$/.exec(from) ?? [];
  return layer && LAYERS[layer] ? resolve(LAYERS[layer], rest!) : resolve(dirname(importer), from);
}
