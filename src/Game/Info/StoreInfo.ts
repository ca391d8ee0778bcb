import { AbsInfo } from '#core/Info/AbsInfo';
import { InfoEvent } from '#core/Info/InfoEvent';
import { PayWay } from '../Config/Ids/PayWay';
import type { ShopData } from '../Config/Item/ShopData';
import type { ShopEntry } from '../Protocol/Store';

/** An item of the store. The server replaces all of them whenever it sends the shop. */
export class StoreInfo extends AbsInfo<ShopData> {
  /** Purchases left. Above `limitNum` the next one is free. */
  readonly count: number;
  /** When a purchase becomes available again. */
  readonly time: number;
  private _itemCount: number;

  constructor(
    private readonly good: ShopData,
    { c, time }: ShopEntry,
  ) {
    super(good);
    this.count = Math.max(0, good.limitNum + good.free - c);
    this.time = time;
    this._itemCount = good.itemCount;
  }

  /** How much one purchase brings; more in later chapters. */
  get itemCount(): number {
    return this._itemCount;
  }

  setChapter(chapterId: number): void {
    const { itemCount, moneyAdd } = this.good;
    const bonus = moneyAdd[Math.min(chapterId, moneyAdd.length) - 1];
    if (!bonus) return;
    this._itemCount = itemCount + bonus;
    this.emit(InfoEvent.Changed);
  }

  get id(): number {
    return this.good.id;
  }

  get name(): string {
    return this.good.name ?? '';
  }

  get langNameId(): number {
    return this.good.langNameId;
  }

  get langDescId(): number {
    return this.good.langDescId;
  }

  /** Empty to show the item. */
  get icon(): string {
    return this.good.icon;
  }

  get background(): string {
    return this.good.background;
  }

  get itemId(): number {
    return this.good.itemId;
  }

  get priceType(): PayWay {
    return this.good.priceType;
  }

  /** How the next purchase is paid. */
  get payWay(): PayWay {
    const isFree = this.priceType === PayWay.Video && this.free > 0 && this.count > this.limitNum;
    return isFree ? PayWay.Free : this.priceType;
  }

  /** Whether another one can be bought. */
  get isLeft(): boolean {
    return this.limitNum === 0 || this.count > 0;
  }

  /** Whether it can be had now without gold or diamonds. */
  get isGift(): boolean {
    return this.priceType === PayWay.Video && this.count > 0;
  }

  get price(): number {
    return this.good.price;
  }

  /** Tenths to pay, 0 for no discount. */
  get discount(): number {
    return this.good.discount;
  }

  get free(): number {
    return this.good.free;
  }

  /** Purchases until the next refresh, 0 without limit. */
  get limitNum(): number {
    return this.good.limitNum;
  }
}
