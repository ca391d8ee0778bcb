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

test('a text with values in it takes its translation from the wording that it was made of', () => {
  const inThree = (zh_cn: string, en: string) => ({ zh_cn, zh_tw: zh_cn, en });
  const tables = () => ({
    fixed: [inThree('{who}的{n}枚金币', '{n} coins of {who}'), inThree('哥布林', 'the goblin')],
    skill: [{ name: '哥布林的<b>3</b>枚金币' }, { name: '巨龙的3枚金币' }],
  });
  const fixed = readTables('', [{ file: 'test', tables }]).tables.get('fixed')!;
  expect(fixed.rows.slice(2).map(({ cells }) => [cells.zh_cn, cells.en])).toEqual([
    ['哥布林的<b>3</b>枚金币', '<b>3</b> coins of the goblin'],
  ]);
});
