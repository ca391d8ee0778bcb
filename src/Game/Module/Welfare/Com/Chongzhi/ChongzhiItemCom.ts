/*
 * Supplies the title, the reward and the claim call for one day's gift, and leaves the rest to its
 * base class.
 */
import { say } from '#core/Utils/say';
import type { PayDayGiftData } from '../../../../Config/Item/PayDayGiftData';
import type { ItemAmount } from '../../../../Info/ItemAmount';
import { WelfareMrg } from '../../../../Manager/WelfareMrg';
import { AbsRechargeItemCom } from '../Recharge/AbsRechargeItemCom';

/** The gift for what is recharged on one of the days. */
export class ChongzhiItemCom extends AbsRechargeItemCom<PayDayGiftData> {
  protected override get title(): string {
    const { day, amount } = this.data;
    return say('第{day}天充值{amount}元', { day, amount });
  }

  protected override get reward(): ItemAmount {
    // This is the day's own gift; what payItem2 holds is shown on the bar by another component.
    return this.data.payItem1;
  }

  protected override receive(): void {
    WelfareMrg.ins.receivePayDayGift(this.data.id);
  }
}
