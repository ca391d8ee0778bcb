import { AbsInfo } from '#core/Info/AbsInfo';
import { type StatColumns, statColumns } from '../Config/Item/StatColumns';
import { Attr } from './Attr';

/** A row that describes a unit or adds to one. Each table has only the columns that it needs. */
export interface UnitRow extends Partial<StatColumns> {
  readonly id: number;
  readonly name?: string;
  readonly level?: number;
  readonly type?: number;
  readonly kind?: number;
  readonly icon?: string;
  readonly model?: string;
  readonly job?: readonly number[];
  readonly skill?: readonly number[];
  readonly buff?: readonly number[];
}

export const STATS = Object.keys(statColumns) as (keyof StatColumns)[];

/** The attribute that a column of a table holds. */
export function attrOf(column: keyof StatColumns) {
  return column === 'hp' ? 'hpMax' : column;
}

/**
 * The fixed data of a unit in a battle: its attributes, skills and looks. It can also be used to read the battle
 * attributes of any row as an `Attr`.
 */
export class BattleInfo<Row extends UnitRow = UnitRow> extends AbsInfo<Row> {
  /** Before percentages; the unit builds its totals from this and what else adds to it. */
  readonly attr = new Attr();
  protected reach = 100;

  override init(row: Row): void {
    super.init(row);
    this.build();
  }

  /** Takes the attributes out of the row. */
  build(): void {
    for (const column of STATS) this.attr[attrOf(column)] = this.data?.[column] || 0;
  }

  /** Moves the unit to its next battle level; false at the last one. */
  upgrade(): boolean {
    return false;
  }

  get isMaxLevel(): boolean {
    return false;
  }

  setCamp(_camp: number): void {}

  get id(): number {
    return this.data?.id ?? 0;
  }

  /** The id of the card or pet. */
  get cardId(): number {
    return 0;
  }

  get name(): string {
    return this.data?.name ?? '';
  }

  /** Its picture in lists. */
  get image(): string {
    return '';
  }

  get icon(): string {
    return this.data?.icon ?? '';
  }

  get model(): string {
    return this.data?.model ?? '';
  }

  get scale(): number {
    return 1;
  }

  get level(): number {
    return this.data?.level ?? 0;
  }

  get type(): number {
    return this.data?.type ?? 0;
  }

  get kind(): number {
    return this.data?.kind ?? 0;
  }

  get job(): readonly number[] {
    return this.data?.job ?? [];
  }

  get skill(): readonly number[] {
    return this.data?.skill ?? [];
  }

  get buff(): readonly number[] {
    return this.data?.buff ?? [];
  }

  get speed(): number {
    return this.attr.speed;
  }

  /** How far its longest skill reaches. */
  get attackDist(): number {
    return this.reach;
  }
}
