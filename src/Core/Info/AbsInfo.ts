import { AbsObject } from '../Base/AbsObject';

/**
 * The base of the player's records: a card, a pet, an item. Each stands over a row of a table and adds the state
 * that the server tells. Made with `create`; a record that gets no row at first takes one later through `init`.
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

  /** Takes a row, the first or another one, as after a level-up. */
  init(row: Row): void {
    this.row = row;
  }

  get data(): Row | null {
    return this.row;
  }

  /** The value of a column known by name only; undefined without a row or such a column. */
  getCfgData(column: string): unknown {
    return this.row?.[column as keyof Row];
  }

  protected override onDestroy(): void {
    this.row = null;
  }
}
