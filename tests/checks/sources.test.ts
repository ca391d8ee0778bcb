/*
 * Checks the import structure of the sources: how objects are made, the order in which base
 * classes load, and the borders between layers, client, server and tests. The first tests run the
 * checks on the real folders and expect no faults. The last two write small broken projects to
 * temporary folders and expect exactly the faults planted there, so that a check which finds
 * nothing at all cannot pass unnoticed.
 */
import { mkdirSync, mkdtempSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { dirname, join } from 'node:path';
import { expect, test } from 'vitest';
import { findBareBirths } from '../../tools/checks/birth';
import { findBrokenBases } from '../../tools/checks/cycles';
import { findClientInServer, findLayerFaults } from '../../tools/checks/layers';
import { readSources } from '../../tools/checks/sources';

const source = readSources('src');

test('objects with hooks are made with create', () => {
  expect(findBareBirths(source.values())).toEqual([]);
});

test('every base class is loaded before its subclasses', () => {
  expect(findBrokenBases(source)).toEqual([]);
});

test('no layer imports one above it, and the server loads nothing of the client', () => {
  const all = readSources('src', 'server');
  expect([...findLayerFaults(all), ...findClientInServer(all)]).toEqual([]);
});

test('nothing stands on the tests', () => {
  const others = [...readSources('src', 'server', 'resources', 'kit', 'tools').values()];
  // Only imports with "from" and a relative path match, such as "../../tests/x".
  expect(others.filter(({ text }) => /from '[./]*\/tests\//.test(text)).map(({ path }) => path)).toEqual([]);
});

test('the checks find what they are for', () => {
  // The three files import each other in a ring. If Base is loaded first, it waits for Shop and
  // Shop for Cell, so "extends Base" runs before Base exists. The plain "new Cell(1)" is the
  // second fault, as Cell inherits the hook "born".
  const folder = write({
    'Base.ts': `import { Shop } from './Shop';\nexport class Base { protected override born() { Shop.open(); } }`,
    'Shop.ts': `import { Cell } from './Cell';\nexport class Shop { static open() { return new Cell(1); } }`,
    'Cell.ts': `import { Base } from './Base';\nexport class Cell extends Base {}`,
  });
  const broken = readSources(folder);
  expect(findBareBirths(broken.values())).toEqual([expect.stringContaining('make Cell with Cell.create')]);
  expect(findBrokenBases(broken)).toEqual([expect.stringContaining('Cell extends Base')]);
});

test('the check of the layers finds each way over a border', () => {
  const folder = write({
    'src/Engine/Node.ts': `import type { App } from '#core/App';`,
    'src/Core/App.ts': `import {\n  A,\n  B,\n} from '#game/Main';\nimport '#engine/Node';`,
    'src/Game/Main.ts': `export { App } from '../Core/App';\nimport { Shop } from '#game/Shop';`,
    'src/Game/Shop.ts': `import { BagMrg } from './Manager/BagMrg';`,
    'src/Game/Manager/BagMrg.ts': '',
    'server/bag.ts': `import type { BagMrg } from '#game/Manager/BagMrg';\nimport '../src/Game/Shop';`,
  });
  const broken = readSources(folder);
  // Cuts off the place before the first ": ", so that the list below holds the reasons alone.
  const faults = findLayerFaults(broken, folder).map(fault => fault.slice(fault.indexOf(': ') + 2));
  expect(faults.sort()).toEqual([
    '#core/App is above src/Engine',
    '#game/Main is above src/Core',
    '#game/Manager/BagMrg belongs to the client',
    '#game/Shop is the same layer: import it by its relative path',
    '../Core/App is another layer: import it as #core/…',
    '../src/Game/Shop is another layer: import it as #game/…',
  ]);
  // The server reaches BagMrg.ts through Shop, which it imports for real; its own import of BagMrg
  // is only a type and vanishes at run time.
  expect(findClientInServer(broken, folder)).toEqual([expect.stringContaining('BagMrg.ts')]);
});

/**
 * Each call gets a new folder, so samples never mix. Names may contain subfolders, which must
 * exist before the file is written.
 */
function write(files: Record<string, string>): string {
  const folder = mkdtempSync(join(tmpdir(), 'sources-'));
  for (const [name, text] of Object.entries(files)) {
    mkdirSync(dirname(join(folder, name)), { recursive: true });
    writeFileSync(join(folder, name), text);
  }
  return folder;
}
