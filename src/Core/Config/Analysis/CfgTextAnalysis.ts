import { Color } from '#engine/Math/Color';
import type { Vec2 } from '#engine/Math/Vec2';
import { ApiUtils, type Vec3 } from '../../Utils/ApiUtils';
import { StrUtils } from '../../Utils/StrUtils';

type Reader<T = unknown> = (cell: string) => T;

const toFloat: Reader<number> = cell => Number.parseFloat(cell);
const toInt: Reader<number> = cell => Number.parseInt(cell, 10);

/** The readers of single values, by type in lower case. */
const values: Readonly<Record<string, Reader>> = {
  int: cell => Math.floor(toFloat(cell)) || 0,
  float: cell => toFloat(cell) || 0,
  bool: cell => toFloat(cell) > 0,
  string: readText,
  json: readJson,
  vec2: cell => readVec2(cell) ?? ApiUtils.v2(),
  vec3: cell => readVec3(cell) ?? ApiUtils.v3(),
  color: Color.fromHex,
};

/** The readers of lists, by the type of their elements. */
const lists: Readonly<Record<string, Reader<unknown[]>>> = {
  int: listOf(toInt),
  float: listOf(toFloat),
  bool: listOf(part => toInt(part) > 0),
  vec2: cell => readVectors(cell, readVec2),
  vec3: cell => readVectors(cell, readVec3),
  color: listOf(Color.fromHex),
};

const texts = listOf(part => part);

/** Reads the cells of tables by the type that is declared for their column. */
export class CfgTextAnalysis {
  /**
   * The reader for a column type. Cells that do not match it are read as 0, false or plain text, and never rejected.
   */
  static getReader(type: string): Reader {
    if (!/array|list/.test(type)) return values[type.toLowerCase()] ?? readUntyped;
    const elementType = type.split('>')[0].split('<').at(-1)!;
    const readList = lists[elementType] ?? texts;
    return /array<array|list<list/.test(type) ? cell => readNested(cell, readList) : readList;
  }
}

function readUntyped(cell: string): number | string {
  const number = toFloat(cell);
  return Number.isNaN(number) ? cell : number;
}

function readText(cell: string): string {
  // Only a few of many thousands of texts have more than one line.
  return cell.includes('\\') ? StrUtils.replaceNewLine(cell) : cell;
}

function readJson(cell: string): unknown {
  try {
    return JSON.parse(cell);
  } catch {
    return readText(cell);
  }
}

function readVec2(cell: string): Vec2 | null {
  const parts = cell.split(',').map(toFloat);
  return parts.length < 2 ? null : ApiUtils.v2(parts[0], parts[1]);
}

function readVec3(cell: string): Vec3 | null {
  const parts = cell.split(',').map(toFloat);
  return parts.length < 3 ? null : ApiUtils.v3(parts[0], parts[1], parts[2]);
}

/** "(1,2),(3,4)" */
function readVectors<T>(cell: string, read: Reader<T | null>): T[] {
  const inner = cell.startsWith('(') ? cell.slice(1, -1) : cell;
  return inner
    .split('),(')
    .map(read)
    .filter(vector => vector !== null);
}

function listOf<T>(read: Reader<T>): Reader<T[]> {
  return cell => (cell === '' ? [] : cell.split(',').map(part => read(part)));
}

/** "[1,2],[3,4]", with or without brackets around the whole. */
function readNested(cell: string, readList: Reader<unknown[]>): unknown[][] {
  let inner = cell;
  while (inner.startsWith('[')) inner = inner.slice(1, -1);
  return inner === '' ? [] : inner.split('],[').map(readList);
}
