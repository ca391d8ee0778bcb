/*
 * Gathers the tables and documents of the game from sheets, JSON files and generators into one
 * GameTables object, which the helpers fill in place. Sheets and generated rows both end up as
 * cells of text, so one check of their form serves both. Errors in names, columns and cells, and
 * JSON that can't be parsed, are collected as faults instead of thrown, so that one run reports
 * many of them. The caller has to look at the faults before using the result. Texts are filled in
 * and translated last, when the rows of all sources are there.
 */
import { existsSync, readdirSync, readFileSync, statSync } from 'node:fs';
import { basename, join } from 'node:path';
import type { CellKind, RowClass } from '#core/Config/TableRow';
import { cellForms, writeCell } from './cells';
import { fillTexts } from './fillTexts';
import type { Generator } from './generators';
import { rowClasses } from './rowClasses';
import { parseSheet } from './sheet';
import { translateRows } from './translateRows';

/** A row as it was written, its cells by column. */
export interface SourceRow {
  /**
   * Where the row comes from, for messages: file and line for a sheet, only the file for a
   * generator.
   */
  place: string;
  cells: Readonly<Record<string, string>>;
}

export interface SourceTable {
  /**
   * Supplies the columns with their kinds, against which headers and cells are checked.
   */
  rowClass: RowClass<any>;
  rows: SourceRow[];
}

/** All tables and documents of the game, and the errors in their form. */
export interface GameTables {
  tables: Map<string, SourceTable>;
  documents: Map<string, string>;
  /**
   * Empty if no error was found. Faulty rows stay in their tables all the same, so the tables
   * alone don't show that something is wrong.
   */
  faults: string[];
}

/** Reads the tables and texts beneath a folder of resources, then what the generators add. */
export function readTables(resources: string, generators: readonly Generator[]): GameTables {
  const all: GameTables = { tables: new Map(), documents: new Map(), faults: [] };

  // The file name without its folder is the name of the table. Sheets of the same name in two
  // groups therefore add their rows to one table.
  for (const file of groupFiles(join(resources, 'Tables'), '.tsv')) {
    addSheet(all, basename(file, '.tsv'), file, readFileSync(join(resources, 'Tables', file), 'utf8'));
  }
  for (const file of groupFiles(join(resources, 'Tables'), '.json')) {
    // Reading is put off until addDocument calls this inside its try block, so that malformed JSON
    // becomes a fault and doesn't end the run.
    const read = () => JSON.parse(readFileSync(join(resources, 'Tables', file), 'utf8'));
    addDocument(all, basename(file, '.json'), file, read);
  }
  // The keys are table names. Unlike the sheets above, every sheet in one of these folders goes
  // into the same table, whatever its file name.
  for (const [name, folder] of Object.entries({ lang: 'Lang', fixed: 'Lang/fixed' })) {
    for (const file of namesIn(join(resources, folder)).filter(name => name.endsWith('.tsv'))) {
      addSheet(all, name, `${folder}/${file}`, readFileSync(join(resources, folder, file), 'utf8'));
    }
  }

  // Generated rows come after those of the sheets, so in a table that has both, the hand-written
  // ones stand first.
  for (const { file, tables, documents } of generators) {
    for (const [name, rows] of Object.entries(tables?.() ?? {})) addGenerated(all, name, file, rows);
    for (const [name, content] of Object.entries(documents?.() ?? {}))
      addDocument(all, name, file, () => content);
  }
  // Both steps work on the whole collection, so they must follow the generators, or generated rows
  // would be left out.
  fillTexts(all.tables);
  translateRows(all);
  return all;
}

/**
 * Sorting makes the order of files, and with it the order of rows, the same on every system. A
 * missing folder counts as empty.
 */
function namesIn(folder: string): string[] {
  return existsSync(folder) ? readdirSync(folder).sort() : [];
}

/** The files one level below the folder, which are groups of tables. Deeper files are for generators only. */
function groupFiles(folder: string, ending: string): string[] {
  // A path such as "battle/cards.tsv" is kept relative to the folder, since it is also what the
  // messages show. Files that lie directly in the folder are skipped.
  return namesIn(folder)
    .filter(group => statSync(join(folder, group)).isDirectory())
    .flatMap(group => namesIn(join(folder, group)).map(name => `${group}/${name}`))
    .filter(file => file.endsWith(ending));
}

function addSheet(all: GameTables, name: string, file: string, text: string): void {
  const { columns, types, rows } = parseSheet(text);
  const table = tableOf(all, name, file);
  if (!table) return;
  // An unknown column or a wrong type is reported once for the sheet, and its rows are still read,
  // so that errors in their cells come to light in the same run.
  for (const [index, column] of columns.entries()) {
    const kind = kindOf(table.rowClass, column);
    if (!kind) all.faults.push(`${file}: the table "${name}" has no column "${column}"`);
    else if (!isTyped(kind, types[index])) {
      all.faults.push(
        `${file}, column "${column}": the type is ${cellForms[kind].type}, not "${types[index] ?? ''}"`,
      );
    }
  }
  for (const { line, cells } of rows) {
    // Cells missing at the end of a line become empty text, and cells beyond the last column are
    // dropped.
    const values = columns.map((column, index) => [column, cells[index] ?? '']);
    addRow(all, table, { place: `${file}, line ${line}`, cells: Object.fromEntries(values) });
  }
}

/** Whole numbers are allowed in columns for decimals. */
function isTyped(kind: CellKind, type: string | undefined): boolean {
  // It works in one direction only: "int" may stand above a float column, but "float" above an int
  // column is a fault.
  return type === cellForms[kind].type || (kind === 'float' && type === 'int');
}

function addGenerated(all: GameTables, name: string, file: string, rows: Record<string, unknown>[]): void {
  const table = tableOf(all, name, file);
  if (!table) return;
  // The set reports a strange column once, even if thousands of generated rows have it.
  const strange = new Set(
    rows.flatMap(row => Object.keys(row)).filter(column => !kindOf(table.rowClass, column)),
  );
  for (const column of strange) all.faults.push(`${file}: the table "${name}" has no column "${column}"`);
  for (const row of rows) {
    // Values are turned into the text that a sheet would hold, so that addRow can test them with
    // the same patterns.
    const cells = Object.entries(row).map(([column, value]) => [column, writeCell(value)]);
    addRow(all, table, { place: file, cells: Object.fromEntries(cells) });
  }
}

/**
 * Finds the table or starts an empty one, so that several files can add to it. A name without a
 * row class is a fault, and null tells the caller to skip the source.
 */
function tableOf(all: GameTables, name: string, file: string): SourceTable | null {
  const rowClass = rowClasses.get(name);
  if (!rowClass) {
    all.faults.push(`${file}: the game has no table "${name}"`);
    return null;
  }
  const table = all.tables.get(name) ?? { rowClass, rows: [] };
  all.tables.set(name, table);
  return table;
}

function addRow(all: GameTables, table: SourceTable, row: SourceRow): void {
  for (const [column, cell] of Object.entries(row.cells)) {
    const kind = kindOf(table.rowClass, column);
    // Columns without a kind are passed over here, because the callers have already reported them.
    if (kind && !cellForms[kind].pattern.test(cell)) {
      const cellName = `${table.rowClass.cfgFile} ${row.cells.id}, column "${column}"`;
      all.faults.push(`${cellName}: "${cell}" is no ${cellForms[kind].type} (${row.place})`);
    }
  }
  table.rows.push(row);
}

function addDocument(all: GameTables, name: string, file: string, read: () => unknown): void {
  // Documents and tables share one set of names. A table's name is taken even if no source has
  // given it a row.
  if (all.documents.has(name) || rowClasses.has(name)) {
    all.faults.push(`${file}: the name "${name}" is taken`);
    return;
  }
  try {
    // Writing the parsed content anew drops the white space of the source file.
    all.documents.set(name, JSON.stringify(read()));
  } catch (error) {
    all.faults.push(`${file}: ${(error as Error).message}`);
  }
}

/** The kind of a column; null for one that the table does not have. */
export function kindOf(rowClass: RowClass<any>, column: string): CellKind | null {
  // A question mark in the declared kind is removed: "float?" counts as "float". The caller can't
  // tell from the result whether the column had one.
  return (rowClass.columns[column]?.replace('?', '') as CellKind | undefined) ?? null;
}
