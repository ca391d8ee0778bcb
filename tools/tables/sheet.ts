/** A table file as it is written. */
export interface Sheet {
  columns: string[];
  types: string[];
  rows: SheetRow[];
}

interface SheetRow {
  /** Counted from 1, as editors do. */
  line: number;
  cells: string[];
}

/** Reads a table file. Empty lines and those that begin with a hash are left out. */
export function parseSheet(text: string): Sheet {
  const lines = text
    .replace(/^\uFEFF/, '')
    .split(/\r?\n/)
    .map((content, index) => ({ line: index + 1, cells: content.split('\t') }))
    .filter(({ cells }) => !cells[0].startsWith('#') && cells.some(cell => cell.trim() !== ''));
  const [columns, types, ...rows] = lines;
  return { columns: columns?.cells ?? [], types: types?.cells ?? [], rows };
}
