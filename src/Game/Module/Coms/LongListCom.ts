import { UIComponent } from '#core/UI/UIComponent';
import { type Node, NodeEvent } from '#engine/Scene/Node';
import { cloneNode } from '#engine/Scene/Prefab';
import { ScrollView } from '#engine/Widgets/ScrollView';

/** Between two cells. */
const GAP = 10;

/**
 * A scrolling grid of any length. It has cells only for what is in sight; those that leave at one end come back at the
 * other with another record. Its view is a free list with the template of a cell.
 */
export abstract class LongListCom<Data, Cell extends UIComponent> extends UIComponent {
  protected readonly templateName: string = 'ItemCom';
  private readonly content = this.node('view/content');
  private template!: Node;
  private list: readonly Data[] = [];
  private readonly cells: Cell[] = [];
  /** The place in the list that each cell shows. */
  private places: number[] = [];

  protected abstract createCell(view: Node): Cell;
  protected abstract showCell(cell: Cell, data: Data): void;

  protected override onInit(): void {
    this.template = this.node(`view/content/${this.templateName}`);
    this.template.removeFromParent();
    this.view.on(ScrollView.Scrolling, this.draw, this);
    this.node('view').on(NodeEvent.SizeChanged, this.draw, this);
  }

  protected override onDestroy(): void {
    this.template.destroy();
    super.onDestroy();
  }

  setList(list: readonly Data[]): void {
    this.list = list;
    this.content.height = Math.ceil(list.length / this.columns) * this.line;
    this.redraw();
  }

  /** Shows what has become of the records. */
  redraw(): void {
    this.places = [];
    this.draw();
  }

  scrollToTop(): void {
    this.part(ScrollView).scrollToTop();
  }

  private get columns(): number {
    return Math.max(1, Math.floor((this.content.width + GAP) / (this.template.width + GAP)));
  }

  private get line(): number {
    return this.template.height + GAP;
  }

  private draw(): void {
    const { columns, line, list, content } = this;
    const window = content.parent!;
    const scrolled = content.y - window.height * (1 - window.anchorY);
    const first = Math.max(0, Math.floor(scrolled / line)) * columns;
    const count = (Math.ceil(window.height / line) + 1) * columns;
    this.setCount(count);
    for (let place = first; place < first + count; place++) {
      const index = place % count;
      if (this.places[index] === place) continue;
      this.places[index] = place;
      const cell = this.cells[index];
      cell.view.active = place < list.length;
      if (place >= list.length) continue;
      this.place(cell.view, place % columns, Math.floor(place / columns));
      this.showCell(cell, list[place]);
    }
  }

  /** With another number of cells, the records are distributed again. */
  private setCount(count: number): void {
    if (count === this.cells.length) return;
    this.places = [];
    for (const cell of this.cells.splice(count)) this.removeCom(cell);
    while (this.cells.length < count) {
      this.cells.push(this.addCom(this.createCell(cloneNode(this.template)), this.content));
    }
  }

  private place(view: Node, column: number, row: number): void {
    const { width, height } = this.template;
    const left = ((1 - this.columns) * (width + GAP)) / 2;
    view.setPosition(left + column * (width + GAP), -height / 2 - row * this.line);
  }
}
