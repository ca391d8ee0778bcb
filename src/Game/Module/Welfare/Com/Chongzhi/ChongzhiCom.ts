/*
 * Lists the gifts of the chosen series and marks how far the player is with each. A tab choice
 * runs refresh(), which fills the rows from the config and then applies the player's state; a
 * PayDayGiftChange event applies the state alone. The state lives in WelfareMrg and may not be
 * there yet, in which case the rows stay without it until the event comes. The bar counts the days
 * reached, and the extra gifts stand along it at their days.
 */
import { UIEvent } from '#core/UI/Event/UIEvent';
import { UIComponent } from '#core/UI/UIComponent';
import { Label } from '#engine/Widgets/Label';
import { ProgressBar } from '#engine/Widgets/ProgressBar';
import { ScrollView } from '#engine/Widgets/ScrollView';
import { FeatureId } from '../../../../Config/Ids/FeatureId';
import { PayDayGiftCfg } from '../../../../Config/PayDayGiftCfg';
import { MrgEvent } from '../../../../Manager/Event/MrgEvent';
import { WelfareMrg } from '../../../../Manager/WelfareMrg';
import { RulesCom } from '../../../Coms/Button/RulesCom';
import { TabsCom } from '../../../Coms/Button/TabsCom';
import { TimeLeftCom } from '../../../Coms/TimeLeftCom';
import type { RechargeStage } from '../Recharge/AbsRechargeItemCom';
import { ChongzhiItemCom } from './ChongzhiItemCom';
import { DayItemCom } from './DayItemCom';

/** The length of the bar in days. */
const DAYS = 6;

/** Gifts for recharging on several days, in two series: for a small sum each day, and for a larger one. */
export class ChongzhiCom extends UIComponent {
  private readonly gifts = this.rows('scrollView/view/content/Item', ChongzhiItemCom);
  private readonly extras = this.rows('progressBar/items/ItemCom', DayItemCom);
  private readonly tabs = this.addCom(
    TabsCom.create(this.node('layout'), 'ChongzhiCom', { others: ['#BFA48F'], selected: ['#99582D'] }),
  );

  protected override onInit(): void {
    // Passed as a function so that the end is read when it is needed: at this moment payDayGift
    // may still be undefined.
    this.addCom(TimeLeftCom.create(this.node('title1/timeLeft'), () => WelfareMrg.ins.payDayGift?.expire));
    this.addCom(
      RulesCom.create(this.node('title1/layout/btnDetails'), '每日充值规则', FeatureId.DailyRecharge),
    );
    // The listener is added before the first tab is selected, so that this selection can already
    // fill the rows.
    this.tabs.on(UIEvent.Selected, this.refresh, this);
    this.tabs.select(0);
    this.follow(WelfareMrg.ins, MrgEvent.PayDayGiftChange, this.onPayDayGiftChange);
    this.follow(WelfareMrg.ins, MrgEvent.RedDotStateChange, this.onReddotHandler);
  }

  protected override onShow(): void {
    this.onPayDayGiftChange();
    this.onReddotHandler();
  }

  protected override onActive(isActive: boolean): void {
    if (isActive) WelfareMrg.ins.refreshPayDayGift();
  }

  private get series(): number {
    // Series are numbered from 1 and tabs from 0: the first tab is series 1.
    return this.tabs.selected + 1;
  }

  private refresh(): void {
    const gifts = PayDayGiftCfg.ins.getDatasByType(this.series) ?? [];
    this.gifts.fill(gifts);
    this.part(ScrollView, 'scrollView').scrollToTop();

    const withExtra = gifts.filter(({ payItem2 }) => payItem2.length > 0);
    const { width } = this.node('progressBar/items');
    this.extras.setCount(withExtra.length).forEach((extra, index) => {
      extra.setGift(withExtra[index]);
      // Places the extra in proportion to its day: day 3 on a width of 600 gives 3 / 6 * 600 =
      // 300, and day 6 stands at the end.
      extra.view.x = (withExtra[index].day / DAYS) * width;
    });
    // The rows now hold other gifts, so their stages, the check marks and the bar have to be set
    // again.
    this.onPayDayGiftChange();
  }

  private onPayDayGiftChange(): void {
    const { payDayGift } = WelfareMrg.ins;
    if (!payDayGift) return;
    const { ids } = payDayGift;
    for (const gift of this.gifts.items) gift.setStage(this.stageOf(gift));
    // An extra has the id of the gift it comes with, so it is checked as soon as that gift is
    // taken.
    for (const extra of this.extras.items) extra.setChecked(ids.includes(extra.payDayId));
    // Comes after the stages are set, because it counts the rows that are reached.
    this.showDays();
  }

  private stageOf({ data: { id, day, amount } }: ChongzhiItemCom): RechargeStage {
    const { am, ids } = WelfareMrg.ins.payDayGift!;
    // A past day counts as fully paid, and today has what was recharged so far. With today 3,
    // amount 6 and am 2, day 2 has progress 6, day 3 has 2, and day 4 is marked as later with 0.
    const today = WelfareMrg.ins.getPayDay(this.series);
    if (day > today) return { progress: 0, isTaken: false, isLater: true };
    return { progress: day < today ? amount : am, isTaken: ids.includes(id) };
  }

  /** The days on which enough was recharged. */
  private showDays(): void {
    const days = this.gifts.items.filter(({ isReached }) => isReached).length;
    this.part(Label, 'progressBar/day/layout/txtDay').text = String(days);
    // Three days reached fill half of the bar, 3 / 6.
    this.part(ProgressBar, 'progressBar').progress = days / DAYS;
  }

  private onReddotHandler(): void {
    const { payDayReddot } = WelfareMrg.ins;
    for (const { index } of this.tabs.items) {
      // When payDayReddot is false both dots go out without asking for each series. The series is
      // again the index plus 1.
      this.tabs.setReddot(index, payDayReddot && WelfareMrg.ins.hasPayDayGift(index + 1));
    }
  }
}
