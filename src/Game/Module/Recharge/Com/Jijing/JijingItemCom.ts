/*
 * Draws one chapter of the fund, with a free reward and one that stays locked until the fund is
 * bought.
 */
import { Label } from '#engine/Widgets/Label';
import type { PayFundData } from '../../../../Config/Item/PayFundData';
import { PayMrg } from '../../../../Manager/PayMrg';
import { PlayerMrg } from '../../../../Manager/PlayerMrg';
import { AbsRewardItemCom } from '../Offer/AbsRewardItemCom';

/** What the fund pays for a chapter that was passed. */
export class JijingItemCom extends AbsRewardItemCom<PayFundData> {
  setData({ chapter, payItem1, payItem2 }: PayFundData): void {
    const { pay, l1, l2 } = PayMrg.ins.fund!;
    this.part(Label, 'chapter/txtChapter').text = String(chapter);
    // The chapter that the player is in is not passed yet: in chapter 5, the steps up to 4 are
    // reached.
    this.showRewards(chapter < PlayerMrg.ins.chapter.id, [
      { items: payItem1, isTaken: l1.includes(chapter) },
      { items: payItem2, isTaken: l2.includes(chapter), isLocked: pay === 0 },
    ]);
  }
}
