/*
 * Shows the items and the title of one day of the first recharge offer. The owner hands over the
 * row with setData and marks the day as taken with a separate call to receive.
 */
import { UIComponent } from '#core/UI/UIComponent';
import { say } from '#core/Utils/say';
import { Label } from '#engine/Widgets/Label';
import type { PayFirstData } from '../../../../Config/Item/PayFirstData';
import { ItemCom } from '../../../Coms/Item/ItemCom';

/** What a day after the first recharge brings. */
export class FirstDayItemsCom extends UIComponent {
  private readonly items = this.rows('items/Item', ItemCom);
  private _data!: PayFirstData;

  protected override onLang(): void {
    // The language may be set before there is a row, and the title needs its day number.
    if (this._data) this.showDay();
  }

  get data(): PayFirstData {
    return this._data;
  }

  setData(data: PayFirstData): void {
    this._data = data;
    this.items.fill(data.payItem);
    this.showDay();
  }

  /** Shows whether the day was taken. */
  receive(isTaken: boolean): void {
    this.node('empty/ndChecked').active = isTaken;
  }

  private showDay(): void {
    this.part(Label, 'empty/txtTitle').text = say('第{n}天', { n: this._data.day });
  }
}
