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
 * The rows of a list: widgets over copies of a template node, which marks their place in the view. Rows are reused, and
 * surplus ones destroyed.
 */
export class Rows<Row extends UIComponent> {
  private readonly list: Row[] = [];

  /** `onClick` is called with the tapped row, and with the owner as `this`. */
  constructor(
    private readonly owner: UIComponent,
    private readonly template: Node,
    private readonly type: RowClass<Row>,
    private readonly onClick?: RowClick<Row>,
    private readonly container = template.parent,
  ) {
    template.removeFromParent();
  }

  /** Another list of the same rows, in another container of the same owner. */
  in(container: Node): Rows<Row> {
    return new Rows(this.owner, this.template, this.type, this.onClick, container);
  }

  get items(): readonly Row[] {
    return this.list;
  }

  /** Shows a row for each record, and passes the record and its index to the row's `setData`. */
  fill(records: readonly RecordOf<Row>[]): void {
    this.setCount(records.length).forEach((row, index) => {
      (row as UIComponent as UIComponent & Fillable).setData(records[index], index);
    });
  }

  /** Adds the missing rows, or destroys the surplus ones. */
  setCount(count: number): readonly Row[] {
    for (const row of this.list.splice(count)) this.owner.removeCom(row);
    while (this.list.length < count) this.list.push(this.add());
    return this.list;
  }

  /**
   * Stacks the rows from the top of a container without a layout, and sets its height. A layout would close the gaps of
   * rows that `hideFar` has hidden.
   */
  place(gap: number, margin = 0): void {
    let offset = margin;
    for (const { view } of this.list) {
      view.y = -offset - view.height * (1 - view.anchorY);
      offset += view.height + gap;
    }
    if (this.container) this.container.height = offset + margin;
  }

  /** Activates only those rows that are visible in their scroll view. */
  hideFar(viewport: Node): void {
    ComUtils.checkNodeInContent(
      viewport,
      this.list.map(({ view }) => view),
    );
  }

  /** Destroys the template. The owner destroys the rows. */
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
