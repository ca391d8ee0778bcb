import { mkdtempSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import { findBareBirths } from '../../tools/checks/birth';
import { findBrokenBases } from '../../tools/checks/cycles';
import { readSources } from '../../tools/checks/sources';

const source = readSources('src');

test('objects with hooks are made with create', () => {
  expect(findBareBirths(source.values())).toEqual([]);
});

test('every base class is loaded before its subclasses', () => {
  expect(findBrokenBases(source)).toEqual([]);
});

test('the checks find what they are for', () => {
  const folder = write({
    'Base.ts': `import { Shop } from './Shop';\nexport class Base { protected override born() { Shop.open(); } }`,
    'Shop.ts': `import { Cell } from './Cell';\nexport class Shop { static open() { return new Cell(1); } }`,
    'Cell.ts': `import { Base } from './Base';\nexport class Cell extends Base {}`,
  });
  const broken = readSources(folder);
  expect(findBareBirths(broken.values())).toEqual([expect.stringContaining('make Cell with Cell.create')]);
  expect(findBrokenBases(broken)).toEqual([expect.stringContaining('Cell extends Base')]);
});

function write(files: Record<string, string>): string {
  const folder = mkdtempSync(join(tmpdir(), 'sources-'));
  for (const [name, text] of Object.entries(files)) writeFileSync(join(folder, name), text);
  return folder;
}
