import { readdirSync, readFileSync } from 'node:fs';
import { dirname, join, relative, resolve } from 'node:path';

/** What the checks need to know of one module: its classes, their bases, and what it loads. */
export interface Source {
  path: string;
  text: string;
  /** Class name → name of its base; "" without one. */
  classes: Map<string, string>;
  /** Modules that are loaded with this one. Imports of types alone load nothing. */
  imports: string[];
}

const CLASS = /\bclass\s+(\w+)(?:<[^{]*?>)?(?:\s+extends\s+([\w.]+))?/g;
const IMPORT = /^(?:import|export)\s+(?!type\b)(?:[^'";]*?\sfrom\s+)?'(\.[^']+)'/gm;

/** Reads every module below a folder. */
export function readSources(folder: string): Map<string, Source> {
  const root = resolve(folder);
  const sources = new Map<string, Source>();
  for (const entry of readdirSync(root, { recursive: true, withFileTypes: true })) {
    if (!entry.isFile() || !/\.tsx?$/.test(entry.name)) continue;
    const path = join(entry.parentPath, entry.name);
    const text = readFileSync(path, 'utf8');
    sources.set(path, {
      path: relative(process.cwd(), path),
      text,
      classes: new Map([...text.matchAll(CLASS)].map(([, name, base]) => [name, base ?? ''])),
      imports: [...text.matchAll(IMPORT)].map(([, from]) => resolve(dirname(path), from)),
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
