import { expect, test } from 'vitest';
import { AbsConfig } from '#core/Config/AbsConfig';
import { CfgTextAnalysis } from '#core/Config/Analysis/CfgTextAnalysis';
import { tableRow } from '#core/Config/TableRow';
import { Color } from '#engine/Math/Color';

test.each<[type: string, cell: string, value: unknown]>([
  ['int', '12.9', 12],
  ['int', '-1.5', -2],
  ['int', '7abc', 7],
  ['INT', '', 0],
  ['float', '.5e1', 5],
  ['float', 'none', 0],
  ['bool', '0.5', true],
  ['bool', 'true', false],
  ['string', String.raw`\none\n\ntwo\n`, 'one\ntwo\n'],
  ['json', '{"a":[1]}', { a: [1] }],
  ['json', '{broken', '{broken'],
  ['vec2', '3,4', { x: 3, y: 4 }],
  ['vec2', '3', { x: 0, y: 0 }],
  ['vec2', '(1,2)', { x: Number.NaN, y: 2 }],
  ['vec3', '1,2,3', { x: 1, y: 2, z: 3 }],
  ['color', '#FF8000', new Color(255, 128, 0)],
  ['color', 'FF800080', new Color(255, 128, 0, 128)],
  ['', '5 apples', 5],
  ['any', String.raw`a\nb`, String.raw`a\nb`],

  ['array<int>', '', []],
  ['array<int>', '-1.5,2,x', [-1, 2, Number.NaN]],
  ['list<float>', '1,,2.5', [1, Number.NaN, 2.5]],
  ['array<bool>', '1,0.5,0', [true, false, false]],
  ['array<string>', ' a, b', [' a', ' b']],
  ['array', '1,b', ['1', 'b']],
  ['Array<int>', '5', 5],
  ['Array<int>', 'a,b', 'a,b'],
  [
    'array<vec2>',
    '(1,2),(3),(4,5)',
    [
      { x: 1, y: 2 },
      { x: 4, y: 5 },
    ],
  ],
  ['array<vec2>', '1,2,3,4', [{ x: 1, y: 2 }]],
  ['array<color>', 'FFFFFF,000000', [Color.WHITE, Color.BLACK]],

  [
    'array<array<int>>',
    '[[1,2],[3,4]]',
    [
      [1, 2],
      [3, 4],
    ],
  ],
  [
    'array<array<int>>',
    '[1,2],[3,4]',
    [
      [1, 2],
      [3, 4],
    ],
  ],
  [
    'array<array<int>>',
    '1,2],[3,4',
    [
      [1, 2],
      [3, 4],
    ],
  ],
  ['array<array<int>>', '[],[5]', [[], [5]]],
  ['array<array<int>>', '[]', []],
  ['list<list<string>>', '[2,rare,5%]', [['2', 'rare', '5%']]],
])('a cell of type "%s" with "%s"', (type, cell, value) => {
  expect(CfgTextAnalysis.getReader(type)(cell)).toEqual(value);
});

class ThingData extends tableRow('thing', { id: 'int', name: 'string', size: 'int' }) {}
class ThingCfg extends AbsConfig<ThingData> {}

const thingsOf = (...lines: string[]) => new ThingCfg(ThingData, lines.join('\r\n'));

test('columns are found by name, and the later one of two counts', () => {
  const things = thingsOf('name\tid\tname', 'string\tint\tstring', 'old\t7\tnew\tmore', 'short');
  expect(things.getData(7)).toMatchObject({ id: 7, name: 'new', size: undefined });
  expect(things.getData(0)).toMatchObject({ name: '' });
});

test('rows with one id stay in the list, and the later one is found', () => {
  const things = thingsOf('id\tname', 'int\tstring', '7\tfirst', '3\tother', '7\tlast');
  expect(things.list.map(row => row.name)).toEqual(['first', 'other', 'last']);
  expect(things.getData(7)).toBe(things.list[2]);
  expect(things.maxId).toBe(7);
  expect([things.hasData(3), things.hasData(4), things.getData(4)]).toEqual([true, false, null]);
});

test('only CR LF ends a line', () => {
  expect(thingsOf('id\tname\nint\tstring\n1\ta').list).toEqual([]);
  expect(thingsOf('id\tname', 'int\tstring', '1\ta\nb').list[0].name).toBe('a\nb');
});
