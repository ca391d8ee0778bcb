import type { SourceTable } from './readTables';

/**
 * Rows with the id of a text need not repeat it: if a column like `name` is empty and `langNameId` is not, it gets the
 * text in the tables' own language.
 */
export function fillTexts(tables: ReadonlyMap<string, SourceTable>): void {
  const texts = new Map(tables.get('lang')?.rows.map(({ cells }) => [cells.id, cells.zh_cn]));
  for (const { rowClass, rows } of tables.values()) {
    const pairs = Object.keys(rowClass.columns)
      .filter(column => /^lang\w+Id$/.test(column))
      .map(id => ({ id, column: id[4].toLowerCase() + id.slice(5, -2) }))
      .filter(({ column }) => rowClass.columns[column] === 'text');
    for (const row of rows) {
      const missing = pairs.filter(({ id, column }) => !row.cells[column] && texts.has(row.cells[id]));
      const found = missing.map(({ id, column }) => [column, texts.get(row.cells[id])!]);
      row.cells = { ...row.cells, ...Object.fromEntries(found) };
    }
  }
}
