import type { Source } from './sources';

/**
 * Objects with hooks have to be created with `create`, since `new` does not call the hooks. Finds every `new` of a
 * class that declares `born`, itself or in a base class.
 */
export function findBareBirths(sources: Iterable<Source>): string[] {
  const all = [...sources];
  const bases = new Map(all.flatMap(source => [...source.classes]));
  const withHooks = new Set(
    all.flatMap(source => (/override born\(\)/.test(source.text) ? [...source.classes.keys()] : [])),
  );
  const isBorn = (name: string): boolean => {
    for (let at = name, steps = 0; at && steps < 50; at = bases.get(at) ?? '', steps++) {
      if (withHooks.has(at)) return true;
    }
    return false;
  };
  return all.flatMap(source =>
    [...source.text.matchAll(/\bnew (\w+)\s*[(;<]/g)]
      .filter(([, name]) => isBorn(name))
      .map(
        match =>
          `${source.path}:${lineOf(source.text, match.index)}: make ${match[1]} with ${match[1]}.create`,
      ),
  );
}

function lineOf(text: string, index: number): number {
  return text.slice(0, index).split('\n').length;
}
