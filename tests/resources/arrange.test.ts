import { expect, test } from 'vitest';
import { Box, type BoxProps, Picture, Text } from '#view';
import { arrange } from '../../resources/kit/arrange';

const pictures = (path: string) => {
  if (path !== 'Atlas/Test/coin') throw new Error(`there is no picture "${path}"`);
  return { width: 40, height: 20 };
};

const parent = { width: 200, height: 100 };
const inParent = (...children: ReturnType<typeof Box>[]) =>
  arrange(Box({ ...parent, children }), pictures).children!;

test.each<[string, BoxProps, BoxProps, object]>([
  ['left and top', {}, { width: 20, height: 10, left: 5, top: 5 }, { x: -85, y: 40 }],
  ['right and bottom', {}, { width: 20, height: 10, right: 5, bottom: 5 }, { x: 85, y: -40 }],
  ['all four', {}, { left: 10, right: 30, top: 0, bottom: 20 }, { x: -10, y: 10, width: 160, height: 80 }],
  [
    'an own anchor',
    {},
    { width: 20, height: 10, anchorX: 0, anchorY: 1, left: 5, top: 5 },
    { x: -95, y: 45 },
  ],
  [
    "the parent's anchor",
    { anchorX: 0, anchorY: 1 },
    { width: 20, height: 10, left: 5, top: 5 },
    { x: 15, y: -10 },
  ],
  ['a pin', {}, { width: 20, height: 10, pin: { top: 5, centerX: 10 } }, { x: 10, y: 40 }],
  [
    'a pin beside an own place',
    {},
    { width: 20, height: 10, x: 7, pin: { left: 5, bottom: 5 } },
    { x: 7, y: -40 },
  ],
])('edges give the place: %s', (_, outer, inner, expected) => {
  const [placed] = arrange(Box({ ...parent, ...outer, children: Box(inner) }), pictures).children!;
  expect(placed).toMatchObject(expected);
  expect(placed).not.toHaveProperty('edges');
});

test('a stretched node can hold others by its edges', () => {
  const inner = Box({ width: 20, height: 20, right: 0, bottom: 0 });
  const [stretched] = inParent(Box({ left: 10, right: 10, top: 10, bottom: 10, children: inner }));
  expect(stretched.children![0]).toMatchObject({ x: 80, y: -30 });
});

test('a text without a width grows away from the edge it is placed by', () => {
  expect(inParent(Text({ left: 10 }), Text({ right: 10 }))).toMatchObject([
    { x: -90, anchorX: 0 },
    { x: 90, anchorX: 1 },
  ]);
});

test('a picture has its natural size unless told otherwise, and is placed by it', () => {
  const frame = 'Atlas/Test/coin';
  expect(inParent(Picture({ frame, right: 0 }), Picture({ frame, width: 80 }))).toMatchObject([
    { x: 80, width: 40, height: 20 },
    { width: 80, height: 20 },
  ]);
});

test('mistakes are named', () => {
  expect(() => inParent(Picture({ frame: 'Atlas/Test/none' }))).toThrow(
    'there is no picture "Atlas/Test/none"',
  );
  const lost = Box({ name: 'inner', left: 0 });
  expect(() => inParent(Box({ name: 'outer', children: lost }))).toThrow(
    '"inner" is placed by the edges of "outer"',
  );
  expect(() => Box({ children: 'words' })).toThrow('the text "words" stands outside');
});

test('a tall view stretches its long lists, and what stands around them keeps its edge', () => {
  const part = (type: string, top: number, height: number) =>
    Box({ name: type, width: 100, height, top, parts: [{ type }] });
  const [paper] = arrange(
    {
      ...Box({
        width: 720,
        height: 1280,
        children: Box({
          width: 600,
          height: 1000,
          children: [part('head', 20, 60), part('ScrollView', 100, 700), part('foot', 850, 80)],
        }),
      }),
      isTall: true,
    },
    pictures,
  ).children!;
  const alignments = [paper, ...paper.children!].map(({ parts }) => parts!.at(-1));
  expect(alignments).toEqual([
    { type: 'Alignment', top: 140, bottom: 140 },
    { type: 'Alignment', top: 20 },
    { type: 'Alignment', top: 100, bottom: 200 },
    { type: 'Alignment', bottom: 70 },
  ]);
});
