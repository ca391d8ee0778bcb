/*
 * Joins the table row found by sid with the values that the server sends for one instance. The
 * setters of count and level emit only when the value differs, while ext emits on each assignment
 * that is not null or undefined. Getters that read the row fall back to 0 or an empty string
 * without one.
 */
import { AbsInfo } from '#core/Info/AbsInfo';
import { InfoEvent } from '#core/Info/InfoEvent';
import type { ItemData } from '../Config/Item/ItemData';
import { ItemCfg } from '../Config/ItemCfg';
import type { BagType, NetItem, NetItemExt } from '../Protocol/Bag';

/** A stack of an item, or a piece of equipment, that the player owns. */
export class ItemInfo extends AbsInfo<ItemData> {
  readonly id: number;
  readonly position: number;
  bagType: BagType;
  private _count: number;
  private _level: number;
  private _ext: NetItemExt | null = null;

  constructor({ id, sid, c, t, p = 0, ext }: NetItem) {
    super(ItemCfg.ins.getData(sid));
    this.id = id;
    this.position = p;
    this.bagType = t;
    this._count = c;
    // A level of 0 counts as absent here, so it gives way to the row's level.
    this._level = ext?.lv || this.data?.level || 0;
  }

  /** The item's row; `id` is this very stack. */
  get sid(): number {
    return this.data?.id ?? 0;
  }

  get count(): number {
    return this._count;
  }

  set count(count: number) {
    if (count === this._count) return;
    this._count = count;
    this.emit(InfoEvent.CountChanged, this.id);
  }

  get level(): number {
    return this._level;
  }

  set level(level: number) {
    if (level === this._level) return;
    this._level = level;
    this.emit(InfoEvent.LevelChanged);
  }

  get ext(): NetItemExt | null {
    return this._ext;
  }

  set ext(ext: NetItemExt | null | undefined) {
    if (!ext) return;
    // The first properties have nothing to be compared with. Only the number of locks counts: [3]
    // to [3, 5] emits ItemEntryLocked, [3] to [5] emits neither event. Listeners still read the
    // old ext at this point.
    if (this._ext) this.tellLocks(this._ext.lockId ?? [], ext.lockId ?? []);
    this._ext = ext;
    // Runs before the event, so listeners find whatever a subclass derives from ext already
    // renewed.
    this.onExtChange();
    this.emit(InfoEvent.ItemExtChanged);
  }

  /** Called whenever the server has sent the properties of this very piece. */
  protected onExtChange(): void {}

  private tellLocks(before: readonly number[], after: readonly number[]): void {
    if (after.length < before.length) this.emit(InfoEvent.ItemEntryUnlocked);
    else if (after.length > before.length) this.emit(InfoEvent.ItemEntryLocked);
  }

  get name(): string {
    return this.data?.name ?? '';
  }

  get icon(): string {
    return this.data?.icon ?? '';
  }

  get type(): number {
    return this.data?.type ?? 0;
  }

  /** Slot of a piece of equipment, 1 to 6. */
  get kind(): number {
    return this.data?.kind ?? 0;
  }

  get quality(): number {
    return this.data?.quality ?? 0;
  }

  get desc(): string {
    return this.data?.desc ?? '';
  }
}
