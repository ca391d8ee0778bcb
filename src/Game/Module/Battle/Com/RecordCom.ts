/*
 * Collects damage by card and in total behind static methods, so that callers such as
 * `FightSignsCom` need no instance. `init` replaces the single instance with a new, hidden one;
 * `addRecord` then adds a row when a card first deals damage, and the rows' values are set anew
 * only while the list is shown.
 */
import { UIComponent } from '#core/UI/UIComponent';
import type { Node } from '#engine/Scene/Node';
import { cloneNode } from '#engine/Scene/Prefab';
import type { BattleInfo } from '../../../Info/BattleInfo';
import { RecordItemCom } from './RecordItemCom';

/** The list's height without rows. */
const EMPTY_HEIGHT = 20;

/** How much of the player's damage each of his units has dealt in this battle. */
export class RecordCom extends UIComponent {
  /**
   * Null until `init`; before that, records are dropped, `show` does nothing and `isShow` is
   * false.
   */
  private static ins: RecordCom | null = null;

  private total = 0;
  private readonly layout = this.node('layout');
  private readonly empty = this.node('empty');

  /** Each battle begins with a list of its own. */
  static init(node: Node): void {
    RecordCom.ins?.setView(null);
    RecordCom.ins?.destroy();
    RecordCom.ins = RecordCom.create(node);
  }

  static addRecord(unit: BattleInfo, damage: number): void {
    RecordCom.ins?.addRecord(unit, damage);
  }

  static clear(): void {
    RecordCom.ins?.clearRows();
  }

  static show(): void {
    if (!RecordCom.ins) return;
    RecordCom.ins.active = true;
    // Catches up on the damage added while the list was hidden.
    RecordCom.ins.refresh();
  }

  static close(): void {
    if (RecordCom.ins) RecordCom.ins.active = false;
  }

  static get isShow(): boolean {
    return RecordCom.ins?.active ?? false;
  }

  protected override onInit(): void {
    this.removeListenerTouch();
    this.node('layout/RecordItem').active = false;
    this.active = false;
    this.clearRows();
  }

  private get items(): readonly RecordItemCom[] {
    return this.coms as readonly UIComponent[] as readonly RecordItemCom[];
  }

  private addRecord(unit: BattleInfo, damage: number): void {
    this.total += damage;
    // Units with the same `cardId` share one row.
    const row = this.items.find(({ id }) => id === unit.cardId) ?? this.addRow(unit);
    row.addRecord(damage);
    // Hits come by the hundred, and mostly nobody looks at the list.
    if (this.active) this.refresh();
  }

  /**
   * After hits of 30 and 70 the total is 100; another 100 for one row makes it 200 for the others
   * too, so all rows are set anew.
   */
  private refresh(): void {
    for (const item of this.items) item.setValue(this.total);
  }

  private addRow(unit: BattleInfo): RecordItemCom {
    this.empty.active = false;
    const view = cloneNode(this.node('layout/RecordItem'));
    return this.addCom(RecordItemCom.create(view, unit), this.layout);
  }

  private clearRows(): void {
    this.total = 0;
    this.removeComs();
    this.empty.active = true;
    this.layout.height = EMPTY_HEIGHT;
  }
}
