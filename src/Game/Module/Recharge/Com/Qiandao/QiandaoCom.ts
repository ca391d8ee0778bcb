/*
 * Shows the weekly sign-in: the days with their rewards, the time left, the number of days signed
 * and the button that sells the week card. It needs two things from PayMrg, the player's week and
 * the battle pass, whose group picks the rows. Showing the view and each PayChange run the same
 * drawing.
 */
import { UIComponent } from '#core/UI/UIComponent';
import { say } from '#core/Utils/say';
import { RichText } from '#engine/Widgets/RichText';
import { ActivityType } from '../../../../Config/Ids/ActivityType';
import { FeatureId } from '../../../../Config/Ids/FeatureId';
import { ProductId } from '../../../../Config/Ids/ProductId';
import { PayWeekCfg } from '../../../../Config/PayWeekCfg';
import { ActivityMrg } from '../../../../Manager/ActivityMrg';
import { MrgEvent } from '../../../../Manager/Event/MrgEvent';
import { PayMrg } from '../../../../Manager/PayMrg';
import { RulesCom } from '../../../Coms/Button/RulesCom';
import { TimeLeftCom } from '../../../Coms/TimeLeftCom';
import { ProductCom } from '../Offer/ProductCom';
import { RewardListCom } from '../Offer/RewardListCom';
import { QiandaoItemCom } from './QiandaoItemCom';

/** The weekly sign-in, with a second reward each day for owners of the week card. */
export class QiandaoCom extends UIComponent {
  static readonly PayId = ProductId.WeekSignIn;

  private readonly days = this.addCom(RewardListCom.create(this.node('scrollView'), QiandaoItemCom));
  private readonly btnReceive = this.addCom(
    ProductCom.create(this.node('title2/btnReceive'), QiandaoCom.PayId),
  );

  protected override onInit(): void {
    // A function and not a value, so that the end can be read after the event has come or changed.
    // Until then it gives undefined.
    const end = () => ActivityMrg.ins.getActivityInfo(ActivityType.WeekSignin)?.et;
    this.addCom(TimeLeftCom.create(this.node('title1/timeLeft'), end));
    this.addCom(RulesCom.create(this.node('title1/layout/btnDetails'), '每周签到规则', FeatureId.WeekSignIn));
    this.follow(PayMrg.ins, MrgEvent.PayChange, this.onPayChangeHandler);
  }

  protected override onShow(): void {
    this.onPayChangeHandler();
  }

  private onPayChangeHandler(): void {
    const { week, token } = PayMrg.ins;
    // The cells read the week and the rows are picked by the token, so nothing is drawn until both
    // are there.
    if (!week || !token) return;
    // The week follows the season of the battle pass.
    this.days.setList(PayWeekCfg.ins.getDatasByGroup(token.group) ?? []);
    this.btnReceive.setBought(week.pay === 1);
    // Counts the days whose free reward was taken, which is how a day is known to be signed. Days
    // 1, 2 and 4 give 3.
    const n = week.l1.length;
    this.part(RichText, 'title3/layout/txtTime').text = say(
      '<b>已签到<color=#458616><size=40> {n} </size></c>天</b>',
      { n },
    );
  }
}
