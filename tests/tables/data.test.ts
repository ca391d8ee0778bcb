import { beforeAll, expect, test } from 'vitest';
import { ConfigData } from '#core/Config/ConfigData';
import { readAssetPaths } from '../../tools/tables/assetPaths';
import { checkTables } from '../../tools/tables/checkTables';
import { readGameTables } from '../../tools/tables/gameTables';
import { packArchives } from '../../tools/tables/pack';
import { tableClasses } from '../../tools/tables/tableClasses';

const source = readGameTables();

beforeAll(() => {
  ConfigData.init(packArchives(source).data);
});

test('every table of the game can be asked', () => {
  const tables = tableClasses.map(type => type.ins);
  expect(new Set(tables).size).toBe(70);
  for (const table of tables) {
    for (const row of table.list) expect(table.getData(row.id)?.id).toBe(row.id);
    expect(table.getData(-1)).toBeNull();
  }
  const written = [...source.tables]
    .filter(([name]) => name !== 'lang' && name !== 'fixed')
    .map(([, table]) => table.rows.length);
  expect(sum(tables.map(table => table.list.length))).toBe(sum(written));
});

test('nothing is wrong with the rows, maps and texts', async () => {
  const assets = await readAssetPaths();
  expect(checkTables(source, assets)).toEqual([]);
});

function sum(counts: number[]): number {
  return counts.reduce((total, count) => total + count, 0);
}
