import type { AssetPaths } from './assetPaths';
import { rowClasses } from './rowClasses';
import { type Reference, references } from './rules/references';
import { complain, type TypedRow, type TypedTables } from './TypedTables';

export interface Sources {
  tables: TypedTables;
  documents: ReadonlyMap<string, string>;
  assets: AssetPaths;
}

const ITEM: Reference = { what: 'item', to: { table: 'item', column: 'id' }, part: 0 };

/** Follows every reference, and returns errors for those that lead nowhere. */
export function checkReferences(sources: Sources): string[] {
  const { tables } = sources;
  const faults: string[] = [];
  const check = (table: string, column: string, reference: Reference) => {
    if (!isTargetThere(reference, sources)) return;
    const lost = new Map<unknown, TypedRow[]>();
    for (const row of tables.rows(table)) {
      for (const name of namesIn(row, column, reference)) {
        if (!leadsSomewhere(name, reference, sources)) lost.set(name, [...(lost.get(name) ?? []), row]);
      }
    }
    for (const [name, [first, ...others]] of lost) {
      const also = others.length > 0 ? `, nor for ${others.length} more` : '';
      faults.push(complain(table, first, column, `there is no ${reference.what} "${name}"${also}`));
    }
  };

  for (const [table, columns] of Object.entries(references)) {
    for (const [column, list] of Object.entries(columns)) {
      for (const reference of [list].flat()) check(table, column, reference);
    }
  }
  for (const [table, { columns }] of rowClasses) {
    const prices = Object.keys(columns).filter(column => columns[column].startsWith('pairs'));
    for (const column of prices) check(table, column, ITEM);
  }
  return faults;
}

function leadsSomewhere(name: unknown, { to }: Reference, { tables, documents, assets }: Sources): boolean {
  if (to === 'document') return documents.has(String(name));
  if ('names' in to) return to.names.includes(String(name));
  if ('table' in to) return tables.hasValue(to.table, to.column, name);
  return assets[to.assets].has(to.folder + name);
}

/** Tables and folders of pictures that do not exist yet are not reported. */
function isTargetThere({ to }: Reference, { tables, assets }: Sources): boolean {
  if (to === 'document' || 'names' in to) return true;
  if ('table' in to) return tables.has(to.table);
  return [...assets[to.assets]].some(path => path.startsWith(to.folder));
}

function namesIn({ data }: TypedRow, column: string, { part, when, isOptional }: Reference): unknown[] {
  if (data[column] === undefined || (when && !when(data))) return [];
  const cell = [data[column]].flat();
  const names =
    part === undefined
      ? cell.flat()
      : cell.map(element => (Array.isArray(element) ? element[part] : element));
  return isOptional ? names.filter(name => name !== 0 && name !== '') : names;
}
