import { AbsObject } from '../Base/AbsObject';
import { CfgTextData } from './Analysis/CfgTextData';
import { ConfigData } from './ConfigData';
import type { RowClass } from './TableRow';

export interface IdRow {
  readonly id: number;
}

type ConfigClass<Table, Row> = new (rowClass: RowClass<Row>) => Table;

/**
 * A read-only table of the game's data. Each table has its own class, which adds lookups and provides the shared
 * instance as `ins`. Tables are built on first use, which must not be before `LOAD_CONFIG_FINISH`.
 */
export abstract class AbsConfig<Row extends IdRow> extends AbsObject {
  private static readonly tables = new Map<ConfigClass<unknown, any>, unknown>();

  /** Every row in the order of the file. */
  readonly list: readonly Row[];
  /** The largest id; 0 for an empty table. */
  readonly maxId: number;
  private readonly rows: ReadonlyMap<number, Row>;

  constructor(rowClass: RowClass<Row>, text = ConfigData.readString(rowClass.cfgFile)) {
    super();
    const records = text ? new CfgTextData(text, Object.keys(rowClass.columns)).children : [];
    this.list = records.map(values => new rowClass(values));
    this.rows = new Map(this.list.map(row => [row.id, row]));
    this.maxId = this.list.reduce((max, row) => Math.max(max, row.id), 0);
  }

  /** The shared table of a class. If requested before the data is ready, it is empty and not kept. */
  protected static only<Table, Row>(type: ConfigClass<Table, Row>, rowClass: RowClass<Row>): Table {
    const known = AbsConfig.tables.get(type);
    if (known) return known as Table;
    const table = new type(rowClass);
    if (ConfigData.isReady) AbsConfig.tables.set(type, table);
    return table;
  }

  /** The row with this id; the last one if there are several. */
  getData(id: number): Row | null {
    return this.rows.get(id) ?? null;
  }

  hasData(id: number): boolean {
    return this.rows.has(id);
  }

  /** The rows of each key, in the order of the file. */
  protected groupBy<Key>(keyOf: (row: Row) => Key, rows = this.list): ReadonlyMap<Key, readonly Row[]> {
    const groups = new Map<Key, Row[]>();
    for (const row of rows) {
      const key = keyOf(row);
      const group = groups.get(key);
      if (group) group.push(row);
      else groups.set(key, [row]);
    }
    return groups;
  }
}
