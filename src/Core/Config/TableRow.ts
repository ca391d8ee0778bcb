import type { Color } from '#engine/Math/Color';
import type { Vec2 } from '#engine/Math/Vec2';
import { translation } from '#engine/Text/translation';

/** The types that the cells of a column can have. */
export interface CellKinds {
  int: number;
  float: number;
  bool: boolean;
  string: string;
  /** Shown to players in their language. */
  text: string;
  color: Color;
  ints: readonly number[];
  floats: readonly number[];
  strings: readonly string[];
  colors: readonly Color[];
  points: readonly Vec2[];
  /** Costs and rewards: item and count. */
  pairs: readonly (readonly [id: number, count: number])[];
  intLists: readonly (readonly number[])[];
  stringLists: readonly (readonly string[])[];
}

export type CellKind = keyof CellKinds;

/** The columns of a table. Those with a question mark may be missing, since the client never reads them. */
export type Columns = Readonly<Record<string, CellKind | `${CellKind}?`>>;

type CellValue<Kind> = Kind extends CellKind
  ? CellKinds[Kind]
  : Kind extends `${infer Known extends CellKind}?`
    ? CellKinds[Known] | undefined
    : never;

export type RowOf<C extends Columns> = { readonly [Name in keyof C]: CellValue<C[Name]> };

export interface RowClass<Row> {
  /** The name of the table in the archive. */
  readonly cfgFile: string;
  readonly columns: Columns;
  /** Takes the values of one record in the order of the columns. */
  new (record: readonly unknown[]): Row;
}

/**
 * The base of a row class, made from its columns: `class HeadData extends tableRow('head', { id: 'int' }) {}`.
 *
 * Rows read their columns from one list of values. Thousands of rows are built while the game loads, and giving each
 * some forty fields of its own would take twice as long.
 */
export function tableRow<const C extends Columns>(cfgFile: string, columns: C): RowClass<RowOf<C>> {
  class Row {
    static readonly cfgFile = cfgFile;
    static readonly columns = columns;

    constructor(readonly record: readonly unknown[]) {}
  }
  for (const [index, [name, kind]] of Object.entries(columns).entries()) {
    const get = kind.startsWith('text')
      ? function (this: Row) {
          return translation.of(this.record[index] as string);
        }
      : function (this: Row) {
          return this.record[index];
        };
    Object.defineProperty(Row.prototype, name, { get });
  }
  return Row as unknown as RowClass<RowOf<C>>;
}
