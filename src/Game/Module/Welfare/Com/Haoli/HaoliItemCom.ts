/*
 * Supplies the title, the reward and the claim call for a gift tied to the total recharged, and
 * leaves the rest to its base class.
 */
import { say } from '#core/Utils/say';
import type { PayGiftData } from '../../../../Config/Item/PayGiftData';
import type { ItemAmount } from '../../../../Info/ItemAmount';
import { WelfareMrg } from '../../../../Manager/WelfareMrg';
import { AbsRechargeItemCom } from '../Recharge/AbsRechargeItemCom';

/** The gift for all that was recharged during the event. */
export class HaoliItemCom extends AbsRechargeItemCom<PayGiftData> {
  protected override get title(): string {
    return say('累计充值{amount}元', { amount: this.data.amount });
  }

  protected override get reward(): ItemAmount {
    return this.data.item;
  }

  protected override receive(): void {
    // Claims by the config id, which HaoliCom later looks for among the taken ids.
    WelfareMrg.ins.receivePayGift(this.data.id);
  }
}
