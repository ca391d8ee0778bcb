import { TimeMrg } from '#core/Manager/TimeMrg';
import type { TimeFrameItem } from '#core/Timer/Item/TimeFrameItem';
import type { TimeFrame } from '#core/Timer/TimeFrame';
import { UIEvent } from '#core/UI/Event/UIEvent';
import { UIComponent } from '#core/UI/UIComponent';
import { tween } from '#engine/Motion/Tween';
import type { Node } from '#engine/Scene/Node';
import { cloneNode } from '#engine/Scene/Prefab';
import type { ItemEntry } from '../../../Info/ItemAmount';
import { ItemCom } from './ItemCom';

/** Seconds in which a cell springs up. */
const POP_TIME = 0.3;

/**
 * A list of items in centred rows, whose cells pop in one after the other. Tells of each cell by `Selected`, and of
 * the end by `Complete`.
 */
export class ItemContainer extends UIComponent {
  /** The template, which itself is never shown. Its size is that of every cell. */
  readonly ItemNode = this.node('Item');

  private list: readonly ItemEntry[] = [];
  private popping: TimeFrame | null = null;

  constructor(
    view: Node,
    /** Seconds between two cells. */
    private readonly stepTime = 0.1,
  ) {
    super(view);
  }

  protected override onInit(): void {
    this.ItemNode.active = false;
  }

  get data(): readonly ItemEntry[] {
    return this.list;
  }

  get count(): number {
    return this.list.length;
  }

  setData(list: readonly ItemEntry[], columns = 5): void {
    this.removeComs();
    this.list = list;
    const width = this.ItemNode.width * this.ItemNode.scaleX;
    const height = this.ItemNode.height * this.ItemNode.scaleY;
    const rows = Math.ceil(list.length / columns);
    list.forEach((entry, index) => {
      const row = Math.floor(index / columns);
      const inRow = Math.min(columns, list.length - row * columns);
      const x = ((index % columns) - (inRow - 1) / 2) * width;
      const y = ((rows - 1) / 2 - row) * height;
      this.addCell(entry, x, y);
    });
    this.view.setSize(Math.min(columns, list.length) * width, rows * height);
    this.popIn();
  }

  /** Changes only the counts, if the same items are there already; tells whether they are. */
  recount(list: readonly ItemEntry[]): boolean {
    const cells = this.coms as readonly ItemCom[];
    const isSame =
      cells.length === list.length && cells.every(({ data }, index) => data?.id === idOf(list[index]));
    if (isSame) for (const [index, cell] of cells.entries()) cell.setData(list[index]);
    return isSame;
  }

  /** Takes the cells away, also those that had still to come. */
  override removeComs(): void {
    TimeMrg.recycleFrame(this.popping);
    this.popping = null;
    super.removeComs();
  }

  protected override onDestroy(): void {
    this.removeComs();
    super.onDestroy();
  }

  private addCell(entry: ItemEntry, x: number, y: number): void {
    const cell = ItemCom.create(cloneNode(this.ItemNode));
    cell.active = false;
    cell.setData(entry);
    cell.view.setPosition(x, y);
    this.addCom(cell);
  }

  private popIn(): void {
    this.popping = TimeMrg.createFrame();
    this.coms.forEach((cell, index) => {
      this.popping!.addEvent((index + 1) * this.stepTime, 'cell', this.onCell, this, cell);
    });
    this.popping.addEvent((this.count + 1) * this.stepTime, 'end', this.onEnd, this);
    this.popping.start();
  }

  private onCell({ data: cell }: TimeFrameItem): void {
    const { scale } = cell.view;
    cell.view.scale = 0;
    cell.active = true;
    tween<Node>(cell.view).to(POP_TIME, { scale }, { easing: 'elasticOut' }).start();
    this.emit(UIEvent.Selected, cell);
  }

  private onEnd(): void {
    TimeMrg.recycleFrame(this.popping);
    this.popping = null;
    this.emit(UIEvent.Complete);
  }
}

function idOf(entry: ItemEntry): number {
  return typeof entry === 'number' ? entry : entry[0];
}
