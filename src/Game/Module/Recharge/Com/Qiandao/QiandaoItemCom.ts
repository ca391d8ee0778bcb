/*
 * Draws one day of the weekly sign-in and sends its claim. The button's state comes from the day,
 * today's number and the two lists of rewards taken.
 */
import { say } from '#core/Utils/say';
import { Label } from '#engine/Widgets/Label';
import type { PayWeekData } from '../../../../Config/Item/PayWeekData';
import { PayMrg } from '../../../../Manager/PayMrg';
import { ClaimCom, ClaimState } from '../../../Coms/Button/ClaimCom';
import { AbsRewardItemCom } from '../Offer/AbsRewardItemCom';

/** A day of the weekly sign-in. Days that were missed can be signed later. */
export class QiandaoItemCom extends AbsRewardItemCom<PayWeekData> {
  private readonly btnSignin = this.addCom(
    ClaimCom.create(this.node('btnSignin'), this.onTouchSigninHandler.bind(this)),
  );
  /**
   * The click handler is bound once, so the day of the row now shown is kept here for it.
   */
  private day = 0;

  setData({ day, payItem1, payItem2 }: PayWeekData): void {
    const { day: today, pay, l1, l2 } = PayMrg.ins.week!;
    const [isSigned, isPaidTaken] = [l1.includes(day), l2.includes(day)];
    this.day = day;
    this.part(Label, 'time/txtTime').text = String(day);
    this.showRewards(day <= today, [
      { items: payItem1, isTaken: isSigned },
      { items: payItem2, isTaken: isPaidTaken, isLocked: pay === 0 },
    ]);

    // The order of the cases matters. With today at 3, day 5 is locked, an unsigned day 3 can be
    // signed and an unsigned day 2 made up for. A signed day opens again if the card is owned and
    // its second reward wasn't taken, as when the card was bought after signing.
    if (day > today) this.btnSignin.setState(ClaimState.Locked, say('未开启'));
    else if (!isSigned) this.btnSignin.setState(ClaimState.Open, day === today ? say('签到') : say('补签'));
    else if (pay === 1 && !isPaidTaken) this.btnSignin.setState(ClaimState.Open, say('补签'));
    else this.btnSignin.setState(ClaimState.Done, say('已签到'));
  }

  private onTouchSigninHandler(): void {
    PayMrg.ins.givePayWeekReward(this.day);
  }
}
