import { AbsInfo } from '#core/Info/AbsInfo';
import { InfoEvent } from '#core/Info/InfoEvent';
import { FuncShopType } from '../Config/Ids/FuncShopType';
import type { FuncShopData } from '../Config/Item/FuncShopData';
import { ArenaMrg } from '../Manager/ArenaMrg';
import { CardMrg } from '../Manager/CardMrg';
import { GangMrg } from '../Manager/GangMrg';

/** A good of the arena's, the guild's or the exchange shop. Screens hold on to it, so it lives as long as the game. */
export class FuncShopInfo extends AbsInfo<FuncShopData> {
  private _time: number;

  constructor(private readonly good: FuncShopData) {
    super(good);
    this._time = good.limitNum;
  }

  /** Purchases left in the day or week. */
  get time(): number {
    return this._time;
  }

  set time(time: number) {
    if (time === this._time) return;
    this._time = time;
    this.emit(InfoEvent.Changed);
  }

  /** Purchases made. */
  get buyTimes(): number {
    return this.limitNum - this.time;
  }

  isLocked(): boolean {
    switch (this.type) {
      case FuncShopType.Arena:
        return ArenaMrg.ins.grade < this.limit;
      case FuncShopType.Guild:
        return (GangMrg.ins.info?.lv ?? 0) < this.limit;
      case FuncShopType.Exchange:
        return !CardMrg.ins.isActiveCard(this.itemId);
      default:
        return false;
    }
  }

  isDiscount(): boolean {
    return this.discount !== 0 && (this.discountLimit === 0 || this.discountLimit > this.buyTimes);
  }

  getCurPrice(): number {
    return this.isDiscount() ? this.discountPrice : this.price;
  }

  get id(): number {
    return this.good.id;
  }

  /** 1 arena, 2 guild, 3 exchange. */
  get type(): number {
    return this.good.type;
  }

  /** 0 no limit, 1 a day, 2 a week. */
  get limitType(): number {
    return this.good.limitType;
  }

  get limitNum(): number {
    return this.good.limitNum;
  }

  /** Arena grade or guild level that it needs. */
  get limit(): number {
    return this.good.limit;
  }

  /** The item that it is paid with. */
  get currency(): number {
    return this.good.currency;
  }

  get price(): number {
    return this.good.price;
  }

  get discountPrice(): number {
    return this.good.discountPrice;
  }

  /** Tenths to pay, 0 for no discount. */
  get discount(): number {
    return this.good.discount;
  }

  /** Purchases at the lower price, 0 for all. */
  get discountLimit(): number {
    return this.good.discountLimit;
  }

  get itemId(): number {
    return this.good.itemId;
  }

  get itemCount(): number {
    return this.good.itemCount;
  }
}
