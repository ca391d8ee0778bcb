import { expect, test } from 'vitest';
import { ActorType } from '#core/Actor/ActorType';
import type { BattleActor } from '#game/Actor/BattleActor';
import type { BoardCell } from '#game/Scene/BoardCell';
import { AStar, PathType } from '#game/Utils/AStar';
import { cityLayers } from '#game/Utils/cityLayers';
import { waveSchedule } from '#game/Utils/waveSchedule';

const CARD = 1e6;

/** Cells from a drawing: `c` holds a card, `w` a wall. */
function board(...rows: string[]): BoardCell[][] {
  return rows.map((signs, row) =>
    [...signs].map((sign, col) => {
      const type = { c: ActorType.Card, w: ActorType.Obstacle }[sign];
      const weight = { c: CARD, w: 1000 * CARD }[sign] ?? 0;
      const tower = type ? ({ type } as BattleActor) : null;
      return { objId: 1000 + row * signs.length + col, row, col, landType: 1, tower, weight } as BoardCell;
    }),
  );
}

/** "from to" with column and row as digits, and the way likewise. */
function walk(grid: BoardCell[][], from: string, to: string, type?: PathType): string | null {
  const goal = grid[Number(to[1])][Number(to[0])];
  const found = new AStar(grid).findPath({ x: Number(from[0]), y: Number(from[1]) }, goal, type);
  return found?.path.map(({ col, row }) => `${col}${row}`).join(' ') ?? null;
}

const OPEN = ['.....', '.....', '.....', '.....', '.....'];

test.each([
  ['down before right', OPEN, '00', '22', '00 01 02 12 22'],
  ['left before up', OPEN, '22', '00', '22 12 02 01 00'],
  ['around a card', ['.c.', '...', '...'], '00', '20', '00 01 11 21 20'],
  ['around a wall of cards', ['..c..', '..c..', '.....'], '00', '40', '00 10 11 12 22 32 31 30 40'],
  ['through a card where all is barred', ['..c..', '..c..', '..c..'], '00', '40', '00 10 20 30 40'],
  ['through a card rather than a wall', ['..w..', '..c..', '..w..'], '00', '40', '00 10 11 21 31 41 40'],
  ['nowhere when it stands there', OPEN, '11', '11', null],
])('monsters walk %s', (_name, rows, from, to, expected) => {
  expect(walk(board(...rows), from, to)).toBe(expected);
});

test('a search can leave cards out, or see nothing else', () => {
  const grid = board('.c.', '.w.', '...');
  expect(walk(grid, '00', '20', PathType.AllButCards)).toBe('00 10 20');
  expect(walk(grid, '00', '20', PathType.OnlyCards)).toBe('00 01 11 21 20');
});

test('a goal beyond 5,000 cells is not found', () => {
  const long = (length: number) => board('.'.repeat(length));
  const find = (grid: BoardCell[][]) => new AStar(grid).findPath({ x: 0, y: 0 }, grid[0].at(-1)!);
  expect(find(long(5000))?.path.length).toBe(5000);
  expect(find(long(5001))).toBeNull();
});

test('the city is layered from the king outwards', () => {
  const [row] = board('..........');
  const [king, a, b, c, d, e, f, g] = row;
  king.tower = { type: ActorType.Hero } as BattleActor;
  g.landType = 4;
  const path = (...cells: BoardCell[]) => ({ type: PathType.Everything, path: cells.reverse() });
  const layers = cityLayers([
    path(king, d, c),
    path(king, a, e),
    path(king, a, b, c, f, g),
    path(king, a, e),
    path(king, g),
  ]);
  const names = new Map([king, a, b, c, d, e, f, g].map((cell, index) => [cell, 'Kabcdefg'[index]]));
  expect(layers.map(layer => layer.map(cell => names.get(cell)).join(''))).toEqual(['ad', 'bec', '', 'f']);
});

test('rushes follow each other, and each kind is spread over its rush', () => {
  const [a, b, c, none] = [1, 2, 3, 4];
  const arrivals = waveSchedule([10, 20], [[a, b, none], [c]], [[2, 1, 0], [4]]);
  expect(arrivals.map(({ id, time }) => [id, time])).toEqual([
    [a, 5],
    [a, 10],
    [b, 10],
    [c, 15],
    [c, 20],
    [c, 25],
    [c, 30],
  ]);
});
