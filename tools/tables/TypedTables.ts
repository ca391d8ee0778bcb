import { CfgTextData } from '#core/Config/Analysis/CfgTextData';
import type { GameTables } from './readTables';
import { tableText } from './tableText';

export interface TypedRow {
  /** The row as the game reads it. */
  data: any;
  place: string;
}

/** The tables as the game will read them, with the place where each row was written. */
export class TypedTables {
  private readonly tables = new Map<string, TypedRow[]>();
  private readonly values = new Map<string, Set<string>>();

  constructor(source: GameTables) {
    for (const [name, table] of source.tables) {
      const { children } = new CfgTextData(tableText(table), Object.keys(table.rowClass.columns));
      const rows = children.map((values, index) => ({
        data: new table.rowClass(values),
        place: table.rows[index].place,
      }));
      this.tables.set(name, rows);
    }
  }

  get names(): string[] {
    return [...this.tables.keys()];
  }

  has(table: string): boolean {
    return this.tables.has(table);
  }

  rows(table: string): readonly TypedRow[] {
    return this.tables.get(table) ?? [];
  }

  /** Whether a row holds the value in a column. Lists of texts name rows by the text of their ids. */
  hasValue(table: string, column: string, value: unknown): boolean {
    const key = `${table}.${column}`;
    const known = this.values.get(key) ?? new Set(this.rows(table).map(row => String(row.data[column])));
    this.values.set(key, known);
    return known.has(String(value));
  }
}

/** The error message for a cell. */
export function complain(table: string, { data, place }: TypedRow, column: string, what: string): string {
  return `${table} ${data.id ?? data.zh_cn}, column "${column}": ${what} (${place})`;
}
