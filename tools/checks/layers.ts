import { dirname, relative, resolve } from 'node:path';
import { LAYERS, type Source } from './sources';

/** Each layer may import those before it. */
const ORDER = Object.keys(LAYERS);

/** The parts of the game that only the client may import. */
const CLIENT = /\bgame\/(Manager|Module|Actor|Scene)\//i;

/** The module in an import or `export … from`, which may span several lines. */
const FROM = /^(?:import\b|export\b|\}).*'([.#][^']+)'/gm;

/** Finds imports from higher layers, and imports with the wrong kind of path. */
export function findLayerFaults(sources: ReadonlyMap<string, Source>, root = '.'): string[] {
  return [...sources].flatMap(([path, source]) => {
    const home = layerOf(path, root);
    if (!home) return [];
    const faults = [...source.text.matchAll(FROM)].map(([, from]) => {
      const fault = faultOf(from!, path, home, root);
      return fault && `${source.path}: ${from} ${fault}`;
    });
    return faults.filter(fault => fault !== null);
  });
}

/** Finds client modules that the server imports, directly or indirectly. */
export function findClientInServer(sources: ReadonlyMap<string, Source>, root = '.'): string[] {
  const loaded = new Set([...sources.keys()].filter(path => layerOf(path, root) === 'server'));
  for (const path of loaded) for (const next of sources.get(path)!.imports) loaded.add(next);
  return [...loaded].map(path => sources.get(path)!.path).filter(path => CLIENT.test(path));
}

function faultOf(from: string, importer: string, home: string, root: string): string | null {
  if (from.startsWith('.')) {
    const layer = layerOf(resolve(dirname(importer), from), root);
    return layer && layer !== home ? `is another layer: import it as #${layer}/…` : null;
  }
  const [layer] = from.slice(1).split('/');
  if (!LAYERS[layer!]) return null;
  if (layer === home) return 'is the same layer: import it by its relative path';
  if (ORDER.indexOf(layer!) > ORDER.indexOf(home)) return `is above ${LAYERS[home]}`;
  return home === 'server' && CLIENT.test(from) ? 'belongs to the client' : null;
}

function layerOf(path: string, root: string): string | null {
  const place = relative(resolve(root), path);
  return ORDER.find(name => place.startsWith(`${LAYERS[name]}/`)) ?? null;
}
