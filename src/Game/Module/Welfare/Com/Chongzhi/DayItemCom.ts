import { Label } from '#engine/Widgets/Label';
import type { PayDayGiftData } from '../../../../Config/Item/PayDayGiftData';
import { ItemCom } from '../../../Coms/Item/ItemCom';

/** What one of the days brings besides, at its place on the bar. */
export class DayItemCom extends ItemCom {
  /** The gift that it comes with. */
  payDayId = 0;

  setGift({ id, day, payItem2 }: PayDayGiftData): void {
    this.payDayId = id;
    this.setData(payItem2[0]);
    this.part(Label, 'txtDay').text = String(day);
  }
}
