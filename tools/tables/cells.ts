import type { CellKind } from '#core/Config/TableRow';
import { Color } from '#engine/Math/Color';

interface CellForm {
  /** The type in the header of the column. */
  type: string;
  /** The valid form of a cell. The game itself accepts anything, so typing errors would go unnoticed. */
  pattern: RegExp;
}

const INT = String.raw`-?\d+`;
const FLOAT = String.raw`-?\d+(?:\.\d+)?`;
const COLOR = '#?(?:[0-9A-Fa-f]{6}|[0-9A-Fa-f]{8})';
const TEXT = String.raw`[^\t\r\n]`;

const listOf = (element: string) => `${element}(?:,${element})*`;
const form = (type: string, pattern: string) => ({ type, pattern: new RegExp(`^(?:${pattern})?$`) });
/** A list of lists may have an additional pair of brackets. */
const nested = (type: string, inner: string) => {
  const lists = listOf(String.raw`\[${inner}\]`);
  return form(type, String.raw`${lists}|\[${lists}\]`);
};

export const cellForms: Readonly<Record<CellKind, CellForm>> = {
  int: form('int', INT),
  float: form('float', FLOAT),
  bool: form('bool', '[01]'),
  string: form('string', `${TEXT}*`),
  text: form('string', `${TEXT}*`),
  color: form('color', COLOR),
  ints: form('array<int>', listOf(INT)),
  floats: form('array<float>', listOf(FLOAT)),
  strings: form('array<string>', `${TEXT}*`),
  colors: form('array<color>', listOf(COLOR)),
  points: form('array<vec2>', listOf(String.raw`\(${FLOAT},${FLOAT}\)`)),
  pairs: nested('array<array<int>>', `${INT},${INT}`),
  intLists: nested('array<array<int>>', `(?:${listOf(INT)})?`),
  stringLists: nested('array<array<string>>', String.raw`[^\t\r\n\]]*`),
};

/** Converts a generator's value to the text of a cell. */
export function writeCell(value: unknown): string {
  if (value === undefined || value === null) return '';
  if (typeof value === 'boolean') return value ? '1' : '0';
  if (value instanceof Color) return value.toHex();
  if (Array.isArray(value)) return value.map(writeElement).join(',');
  return String(value).replaceAll('\n', '\\n');
}

function writeElement(value: unknown): string {
  if (Array.isArray(value)) return `[${writeCell(value)}]`;
  if (value && typeof value === 'object' && 'x' in value && 'y' in value) return `(${value.x},${value.y})`;
  return writeCell(value);
}
