import { AbsObject } from '../Base/AbsObject';

/**
 * The base of the player's records: a card, a pet, an item. Each wraps a row of a table and adds the state that the
 * server sends. Made with `create`; a record without a row gets one later through `init`.
 */
export abstract class AbsInfo<Row extends object> extends AbsObject {
  private row: Row | null;

  constructor(row: Row | null = null) {
    super();
    this.row = row;
  }

  protected override born(): void {
    if (this.row) this.init(this.row);
  }

  /** Sets the row, or replaces it, for example after a level-up. */
  init(row: Row): void {
    this.row = row;
  }

  get data(): Row | null {
    return this.row;
  }

  /** The value of a column by its name; undefined if there is no row or no such column. */
  getCfgData(column: string): unknown {
    return this.row?.[column as keyof Row];
  }

  protected override onDestroy(): void {
    this.row = null;
  }
}
