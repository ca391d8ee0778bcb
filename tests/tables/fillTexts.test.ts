import { expect, test } from 'vitest';
import { readTables } from '../../tools/tables/readTables';

test('a row that names a text by its id has the text too', () => {
  const tables = () => ({
    lang: [
      { id: 7, zh_cn: '金币' },
      { id: 8, zh_cn: '叮当作响' },
    ],
    item: [
      { id: 1, langNameId: 7, langDescId: 8 },
      { id: 2, langNameId: 7, name: '铜板' },
      { id: 3, langNameId: 9 },
    ],
  });
  const { rows } = readTables('', [{ file: 'test', tables }]).tables.get('item')!;
  expect(rows.map(({ cells }) => [cells.name, cells.desc])).toEqual([
    ['金币', '叮当作响'],
    ['铜板', undefined],
    [undefined, undefined],
  ]);
});
