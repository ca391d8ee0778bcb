import { UIEvent } from '#core/UI/Event/UIEvent';
import type { RecordOf, Rows } from '#core/UI/Rows';
import { UIComponent } from '#core/UI/UIComponent';
import type { RosterCellCom } from './RosterCellCom';

/** A part of a roster with its cells. Tells by `TouchItem` which one was tapped. */
export abstract class RosterSectionCom<
  Info,
  Cell extends RosterCellCom<Info> = RosterCellCom<Info>,
> extends UIComponent {
  protected cells!: Rows<Cell>;

  /** The list of cells over the view's template. */
  protected abstract createCells(): Rows<Cell>;
  /** What the cells are to show, in their order. */
  protected abstract select(): readonly RecordOf<Cell>[];

  protected override onInit(): void {
    this.cells = this.createCells();
  }

  getCell(index: number): Cell | null {
    return this.cells.items[index] ?? null;
  }

  /** Those who are shown, in order. */
  get infos(): readonly Info[] {
    return this.cells.items.flatMap(({ info }) => (info ? [info] : []));
  }

  refresh(): void {
    this.cells.fill(this.select());
  }

  protected onTouchCell(cell: Cell): void {
    this.emit(UIEvent.TouchItem, cell);
  }
}
