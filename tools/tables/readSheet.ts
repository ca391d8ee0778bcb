import { readFileSync } from 'node:fs';
import { CfgTextAnalysis } from '#core/Config/Analysis/CfgTextAnalysis';
import { parseSheet } from './sheet';

const TABLES = new URL('../../resources/Tables/', import.meta.url);

/** The rows of a hand-written list such as `battle/source/cards`, from which generators make long tables. */
export function readSheet<Row = Record<string, any>>(path: string): Row[] {
  const { columns, types, rows } = parseSheet(readFileSync(new URL(`${path}.tsv`, TABLES), 'utf8'));
  const readers = types.map(type => CfgTextAnalysis.getReader(type));
  return rows.map(({ cells }) => {
    const values = columns.map((name, index) => [name, readers[index](cells[index] ?? '')]);
    return Object.fromEntries(values) as Row;
  });
}
