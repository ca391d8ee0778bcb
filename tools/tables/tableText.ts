import { cellForms } from './cells';
import { kindOf, type SourceTable } from './readTables';

/**
 * A table in the form of the archive: the names, the types, then the records, separated by CR LF. Columns that the game
 * reads are included even if the sources leave them out.
 */
export function tableText({ rowClass, rows }: SourceTable): string {
  const used = new Set(rows.flatMap(row => Object.keys(row.cells)));
  const columns = Object.entries(rowClass.columns)
    .filter(([name, kind]) => used.has(name) || !kind.endsWith('?'))
    .map(([name]) => name);
  const types = columns.map(name => cellForms[kindOf(rowClass, name)!].type);
  const records = rows.map(({ cells }) => columns.map(name => cells[name] ?? ''));
  return [columns, types, ...records].map(cells => cells.join('\t')).join('\r\n');
}
