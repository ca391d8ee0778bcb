/*
 * Fills one level's row from its config and the token held by PayMrg: the level as text, then
 * three groups of rewards, each with its taken and locked marks, passed to the inherited
 * showRewards.
 */
import { Label } from '#engine/Widgets/Label';
import type { PayTokenData } from '../../../../Config/Item/PayTokenData';
import { PayMrg } from '../../../../Manager/PayMrg';
import { AbsRewardItemCom } from '../Offer/AbsRewardItemCom';

/** A level of the battle pass. */
export class ZhanlingItemCom extends AbsRewardItemCom<PayTokenData> {
  setData({ level, payItem1, payItem2, payItem3 }: PayTokenData): void {
    // The token is read unchecked, so it must be there before a row gets its data.
    const { lv, pay1, pay2, l1, l2, l3 } = PayMrg.ins.token!;
    this.part(Label, 'level/txtLevel').text = String(level);
    // The comparison is inclusive: with lv at 5, level 5 passes and level 6 does not.
    this.showRewards(level <= lv, [
      { items: payItem1, isTaken: l1.includes(level) },
      { items: payItem2, isTaken: l2.includes(level), isLocked: pay1 === 0 },
      { items: payItem3, isTaken: l3.includes(level), isLocked: pay2 === 0 },
    ]);
  }
}
