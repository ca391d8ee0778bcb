import type { Node } from '#engine/Scene/Node';
import { cloneNode } from '#engine/Scene/Prefab';
import { type SceneTouch, TouchType } from '#engine/Touch/SceneTouch';
import { SoundMrg } from '../Manager/SoundMrg';
import { ComUtils } from '../Utils/ComUtils';
import type { UIComponent } from './UIComponent';

export type RowClass<Row extends UIComponent> = (new (view: Node) => Row) & { create(view: Node): unknown };
export type RowClick<Row extends UIComponent> = { call(row: Row, touch: SceneTouch): void }['call'];
/** What the `setData` of a widget takes. */
export type RecordOf<Row> = Row extends { setData(data: infer Data, ...rest: any[]): void } ? Data : never;
type Fillable = { setData(data: unknown, index: number): void };

/**
 * The rows of a list: widgets over copies of a template that stands where the rows are to be. They are used again, and
 * those too many destroyed.
 */
export class Rows<Row extends UIComponent> {
  private readonly list: Row[] = [];

  /** `onClick` hears the row that was tapped, with its owner as receiver. */
  constructor(
    private readonly owner: UIComponent,
    private readonly template: Node,
    private readonly type: RowClass<Row>,
    private readonly onClick?: RowClick<Row>,
    private readonly container = template.parent,
  ) {
    template.removeFromParent();
  }

  /** Another list of such rows, at another place of the same owner. */
  in(container: Node): Rows<Row> {
    return new Rows(this.owner, this.template, this.type, this.onClick, container);
  }

  get items(): readonly Row[] {
    return this.list;
  }

  /** A row for each record, which is given to its `setData` with its place in the list. */
  fill(records: readonly RecordOf<Row>[]): void {
    this.setCount(records.length).forEach((row, index) => {
      (row as UIComponent as UIComponent & Fillable).setData(records[index], index);
    });
  }

  /** Keeps the first rows, and makes what is missing. */
  setCount(count: number): readonly Row[] {
    for (const row of this.list.splice(count)) this.owner.removeCom(row);
    while (this.list.length < count) this.list.push(this.add());
    return this.list;
  }

  /**
   * Puts one row below the other from the upper edge of a free list, which gets their height. A layout would close the gaps
   * of rows that `hideFar` has hidden.
   */
  place(gap: number, margin = 0): void {
    let offset = margin;
    for (const { view } of this.list) {
      view.y = -offset - view.height * (1 - view.anchorY);
      offset += view.height + gap;
    }
    if (this.container) this.container.height = offset + margin;
  }

  /** Leaves only those rows active that are in sight of their scroll view. */
  hideFar(viewport: Node): void {
    ComUtils.checkNodeInContent(
      viewport,
      this.list.map(({ view }) => view),
    );
  }

  /** The rows themselves end with their owner. */
  destroy(): void {
    this.template.destroy();
  }

  private add(): Row {
    const row = this.type.create(cloneNode(this.template)) as Row;
    if (this.onClick) {
      row.on(TouchType.End, SoundMrg.click, SoundMrg);
      row.on(TouchType.End, this.onClick as RowClick<any>, this.owner);
    }
    return this.owner.addCom(row, this.container);
  }
}
