import type { Source } from './sources';

/**
 * Modules may import each other in cycles, but a base class must be defined before its subclasses. So the imports of a
 * base's module must never lead to a module with a subclass. Finds the paths that do.
 */
export function findBrokenBases(sources: ReadonlyMap<string, Source>): string[] {
  const homes = new Map<string, string>();
  for (const [path, source] of sources) for (const name of source.classes.keys()) homes.set(name, path);

  const found: string[] = [];
  for (const [path, source] of sources) {
    for (const [name, base] of source.classes) {
      const home = homes.get(base);
      if (!home || home === path) continue;
      const way = wayBetween(home, path, sources);
      if (way) found.push(`${name} extends ${base}, whose module loads it: ${way.join(' → ')}`);
    }
  }
  return found;
}

function wayBetween(from: string, to: string, sources: ReadonlyMap<string, Source>): string[] | null {
  const cameFrom = new Map<string, string>([[from, '']]);
  const queue = [from];
  for (const path of queue) {
    if (path === to) {
      const way: string[] = [];
      for (let at = to; at; at = cameFrom.get(at)!) way.unshift(sources.get(at)!.path);
      return way;
    }
    for (const next of sources.get(path)!.imports) {
      if (cameFrom.has(next)) continue;
      cameFrom.set(next, path);
      queue.push(next);
    }
  }
  return null;
}
